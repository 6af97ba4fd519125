namespace Zelko;

/// <summary>The direction in which a track runs its path.</summary>
public enum TrackPathType
{
    Normal,
    Reverse,
}

/// <summary>Runs its node along a path once and then removes itself; on the battle camera it moves the controller's pose.</summary>
public class Track : Component
{
    Tracks.Path? m_path;
    float m_trackTime;
    TrackType m_type;
    TrackPathType m_trackpathtype;
    float percent;
    float trackvalue;
    bool istrack;

    // A smooth run takes the place where its node stood as the first point of the path.
    bool issmooth;
    Vector3 smoothposition;

    /// <summary>Starts a run after a delay; a negative delay starts it that many seconds ahead.</summary>
    public static void MoveTrack(SceneNode target, Tracks.Path path, TrackType type, float time, float delay, bool smooth,
        TrackPathType direction)
    {
        var track = target.Add<Track>();
        track.Init(path, type, time, direction);
        track.issmooth = smooth;
        track.smoothposition = target.Position;
        if (delay > 0)
            track.After(delay, nameof(BeginTrack));
        else
            track.BeginTrack(time > 0 ? -delay / time : 0);
    }

    public static void CancelTrack(SceneNode target) => target.Get<Track>()?.Discard();

    public void Init(Tracks.Path path, TrackType type, float time, TrackPathType direction)
    {
        m_path = path;
        m_type = type;
        m_trackTime = time;
        m_trackpathtype = direction;
    }

    public void BeginTrack() => BeginTrack(0);

    public void BeginTrack(float startPercent)
    {
        percent = startPercent;
        trackvalue = 0;
        istrack = true;

        // Placed at once, so that a cut does not show a frame of the old position.
        OnTrack(0);
        OnPutOnPath();
    }

    protected override void OnFrame()
    {
        if (!istrack)
            return;

        OnTrack(Clock.Delta);
        OnPutOnPath();
        OnLater();
    }

    void OnTrack(float deltaTime)
    {
        percent = m_trackTime > 0 ? Maths.Clamp01(percent + deltaTime / m_trackTime) : 1;
        trackvalue = TrackAlgorithm.GetCurve(m_type)?.Invoke(0, 1, percent) ?? trackvalue;
    }

    void OnPutOnPath()
    {
        if (m_path is { Alive: true })
            PutOnPath(Node, m_path, trackvalue, m_trackpathtype);
    }

    void OnLater()
    {
        if (percent >= 1)
            Discard();
    }

    public void PutOnPath(SceneNode target, Tracks.Path path, float t, TrackPathType direction)
    {
        int count = path.nodes.Count;
        if (count == 0)
            return;

        int first = issmooth ? 2 : 1;
        Span<Vector3> controls = stackalloc Vector3[first + count + 1];
        controls[1] = smoothposition;
        for (int index = 0; index < count; index++)
            controls[first + index] = path.LocalModify(path.nodes[direction == TrackPathType.Reverse ? count - 1 - index : index]);

        PathMaker.FillEnds(controls);
        bool hasSection = controls.Length > 3;
        Place(target, hasSection ? InterpAlgorithm.Interp(path.type, controls, t) : controls[1]);
    }

    /// <summary>Moves a node, or the pose of the camera controller on it.</summary>
    public static void Place(SceneNode target, Vector3 position)
    {
        target.Position = position;
        target.Get<iCameraController>()?.Position = position;
    }
}
