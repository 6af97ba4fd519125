namespace Zelko;

/// <summary>What the camera looks at during a move.</summary>
public enum RoamType
{
    /// <summary>An object of the cut-scene.</summary>
    FixedFocus,

    /// <summary>A point that runs along a path of its own.</summary>
    DefinedFocus,

    /// <summary>An object of the cut-scene; the camera may stand still.</summary>
    TargetFocus,

    NoFocus,

    /// <summary>A point just ahead on the camera's own path.</summary>
    FollowFocus,
}

/// <summary>How the camera turns to its focus.</summary>
public enum FocusType
{
    LookAt,
    SlerpTo,
    LerpTo,
}

/// <summary>One camera move of a cut-scene: a run along a path while looking at a focus.</summary>
[Order(StepOrder.CutSceneCameras)]
public class CameraRoam : RoamEventSource, IRoamEvent
{
    const float FocusLead = 0.1f;

    // A soft turn closes this share of the gap in every sixtieth of a second, whatever the frame rate.
    const float TurnShare = 0.1f;
    const float TurnsPerSecond = 60;

    public RoamType type;
    public Camera? m_camera;
    public Tracks.Path? cameraPath;
    public TrackType cameraTrackType;
    public float cameraTime;
    public bool isCameraSmooth;
    public TrackPathType cameraTrackPathType;

    public FocusType cameraFocusType;
    public SceneNode? m_focus;
    public Tracks.Path? focusPath;
    public TrackType focusTrackType;
    public float focusTime;
    public bool isFocusSmooth;
    public TrackPathType focusTrackPathType;

    bool isTempFocus;
    bool islookat;
    SceneNode? lookAtFocus;

    protected override void OnLate()
    {
        if (!islookat || m_focus is not { Alive: true } || m_camera is not { Alive: true, Node: var camera })
            return;

        // At the end of its path the camera catches up with a focus that ran ahead of it; it then keeps its direction.
        if (Maths.Near(m_focus.Position, camera.Position))
            return;

        lookAtFocus ??= new SceneNode("LookAtFocus", camera);
        lookAtFocus.LookAt(m_focus.Position);
        var controller = camera.Get<iCameraController>();
        camera.Rotation = TurnToward(controller?.Rotation ?? camera.Rotation, lookAtFocus.Rotation);
        controller?.Rotation = camera.Rotation;
    }

    Quaternion TurnToward(Quaternion from, Quaternion to)
    {
        float share = 1 - MathF.Pow(1 - TurnShare, Clock.Delta * TurnsPerSecond);
        return cameraFocusType switch
        {
            FocusType.LookAt => to,
            FocusType.SlerpTo => Maths.Slerp(from, to, share),
            FocusType.LerpTo => Maths.Lerp(from, to, share),
            _ => from,
        };
    }

    /// <summary>Starts the move and stops it after some seconds.</summary>
    public void OnRoam(float aliveTime)
    {
        Trigger();
        After(aliveTime, nameof(OnStop));
    }

    public void OnStop()
    {
        CancelAfter(nameof(OnStop));
        Stop();
    }

    public void OnRoamTrigger()
    {
        islookat = true;
        Roam();
    }

    public void OnRoamStop()
    {
        islookat = false;
        Clear();
    }

    void Roam()
    {
        if (m_camera is not { Alive: true } || !Enum.IsDefined(type))
            return;

        switch (type)
        {
            case RoamType.DefinedFocus: CreateDefinedFocus(); break;
            case RoamType.FollowFocus: CreateFollowFocus(m_camera.Node.Position); break;
            case RoamType.NoFocus: m_focus = null; break;
        }

        RunCameraPath(m_camera.Node, 0);
    }

    void RunCameraPath(SceneNode runner, float delay)
    {
        if (cameraPath != null)
            Track.MoveTrack(runner, cameraPath, cameraTrackType, cameraTime, delay, isCameraSmooth, cameraTrackPathType);
    }

    void CreateDefinedFocus()
    {
        if (focusPath == null)
            return;

        var focus = CreateTempFocus(focusPath.GetStart(focusTrackPathType));
        Track.MoveTrack(focus, focusPath, focusTrackType, focusTime, 0, isFocusSmooth, focusTrackPathType);
    }

    void CreateFollowFocus(Vector3 cameraPosition) => RunCameraPath(CreateTempFocus(cameraPosition), -FocusLead);

    SceneNode CreateTempFocus(Vector3 position)
    {
        isTempFocus = true;
        return m_focus = new SceneNode("CameraRoamTarget") { Position = position };
    }

    public void Clear()
    {
        if (isTempFocus)
            m_focus?.Destroy();

        isTempFocus = false;
        lookAtFocus?.Destroy();
        lookAtFocus = null;
        if (m_camera is { Alive: true })
            Track.CancelTrack(m_camera.Node);
    }
}
