namespace Zelko;

/// <summary>The root of a cut-scene: it plays its camera moves one after another.</summary>
public class RoamOrder : RoamEventSource
{
    /// <summary>A move, with the seconds to wait before it and the seconds that it lasts.</summary>
    [Authored]
    public class RoamInfo
    {
        public required CameraRoam cameraRoam;
        public float delaytime;
        public float lasttime;
    }

    public bool isAutoStart;
    public List<RoamInfo> roamlist = [];

    int count;
    CameraRoam? curRoam;

    public bool isShow { get; private set; }

    protected override void OnStart()
    {
        if (isAutoStart && !isShow)
            OnShow();
    }

    public void OnShow(Camera camera, bool isstart)
    {
        SetCamera(camera);
        if (isstart)
            SetCameraStart(camera);

        OnShow();
    }

    public void SetCamera(Camera camera)
    {
        foreach (var move in roamlist)
            move.cameraRoam.m_camera = camera;
    }

    public void SetCameraStart(Camera camera)
    {
        if (roamlist is [{ cameraRoam: { cameraPath: { } path } first }, ..])
            Track.Place(camera.Node, path.GetStart(first.cameraTrackPathType));
    }

    public void OnShow()
    {
        OnEnd();
        isShow = true;
        count = 0;
        Trigger();
        Next();
    }

    public void Next()
    {
        curRoam = null;
        if (count < roamlist.Count)
            After(roamlist[count].delaytime, nameof(Show));
        else
            End();
    }

    public void Show()
    {
        var move = roamlist[count++];
        curRoam = move.cameraRoam;
        curRoam.Node.Add(new RoamOrderEvent { m_order = this });
        curRoam.OnRoam(move.lasttime);
    }

    /// <summary>Ends the cut-scene at once, whatever move or delay is under way.</summary>
    public void OnEnd()
    {
        curRoam?.OnStop();
        CancelAfter(nameof(Show));

        // Stopping the last move has already ended the order.
        if (isShow)
            End();
    }

    /// <summary>Ends the order without stopping the move under way.</summary>
    public void End()
    {
        isShow = false;
        count = 0;
        Stop();
    }
}
