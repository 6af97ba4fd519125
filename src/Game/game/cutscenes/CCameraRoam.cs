namespace Zelko;

/// <summary>The cut-scene player: it keeps a level's cut-scenes ready, lends one the camera and gives the camera back afterwards.</summary>
public class CCameraRoam
{
    public const string CutSceneFolder = "Artist/CutScene/";
    public const string ContentFolder = CutSceneFolder + "CGContent/";
    const float LingerTime = 2;

    public delegate void OnOrderEndDelegate();

    /// <summary>A cut-scene to play: its camera moves, its actors, its sound, and the music that follows it.</summary>
    public class CCGInfo
    {
        public string sCG = "";
        public string sCGContent = "";
        public string sCGAmbience = "";
        public string sCGBGM = "";
    }

    CCGInfo m_CGInfo = new();
    Camera? m_MainCamera;
    Vector3 m_v3Pos_Backup;
    Quaternion m_qtRotation_Backup;
    float m_fNear_Backup, m_fFar_Backup, m_fFov_Backup;
    RoamOrder? m_RoamOrder;
    OnOrderEndDelegate? m_OnOrderBeginFunc;
    OnOrderEndDelegate? m_OnOrderEndFunc;
    iMSModelShowManager? m_MSModelShowManager;
    readonly Dictionary<string, SceneNode> m_dictCache = [];

    public static CCameraRoam GetInstance() => Single<CCameraRoam>.Instance;

    public void PreLoadCG(string sName) => PreLoad(CutSceneFolder, sName);

    public void PreLoadCGContent(string sName) => PreLoad(ContentFolder, sName);

    void PreLoad(string folder, string name)
    {
        string path = folder + name;
        if (name == "" || Cached(path) != null || Resources.Template(path) is not { } template)
            return;

        // It sleeps until its turn, or its actors would play their parts while the level loads.
        m_dictCache[path] = template.Copy(Vector3.Zero, Quaternion.Identity);
        m_dictCache[path].Active = false;
    }

    SceneNode? Cached(string path) => m_dictCache.GetValueOrDefault(path) is { Alive: true } node ? node : null;

    public void UnLoad()
    {
        foreach (var node in m_dictCache.Values)
            node.Destroy();

        m_dictCache.Clear();
    }

    /// <summary>Plays a preloaded cut-scene; false, with no callback made, when there is nothing to play.</summary>
    public bool Start(Camera camera, CCGInfo info, OnOrderEndDelegate? onBegin, OnOrderEndDelegate? onEnd)
    {
        if (LoadCG(info.sCG) is not { } order)
            return false;

        m_RoamOrder = order;
        m_CGInfo = info;
        LoadCGContent(info.sCGContent);
        m_OnOrderBeginFunc = onBegin;
        m_OnOrderEndFunc = onEnd;
        Backup(camera);
        order.OnShow(camera, false);
        CSoundScene.GetInstance().StopBGM();
        CSoundScene.GetInstance().PlayAmbience(info.sCGAmbience);
        return true;
    }

    /// <summary>Skips the rest of the cut-scene that is playing.</summary>
    public void Stop()
    {
        if (m_RoamOrder is { Alive: true })
            m_RoamOrder.OnEnd();
    }

    // An order without moves would end inside Start, before the caller knows that it has begun.
    RoamOrder? LoadCG(string name)
    {
        if (Cached(CutSceneFolder + name)?.Get<RoamOrder>() is not { roamlist.Count: > 0 } order)
            return null;

        order.Node.Active = true;
        var hook = order.Node.GetOrAdd<iOnOrderEvent>();
        hook.m_OrderStartFunc = OnOrderBegin;
        hook.m_OrderStopFunc = OnOrderEnd;
        return order;
    }

    void LoadCGContent(string name)
    {
        if (Cached(ContentFolder + name) is not { } content)
            return;

        content.Active = true;
        m_MSModelShowManager = content.GetOrAdd<iMSModelShowManager>();
    }

    void Backup(Camera camera)
    {
        m_MainCamera = camera;
        (m_fNear_Backup, m_fFar_Backup, m_fFov_Backup) = (camera.Near, camera.Far, camera.FieldOfView);
        if (camera.Node.Get<iCameraController>() is { } controller)
            (m_v3Pos_Backup, m_qtRotation_Backup) = (controller.Position, controller.Rotation);

        camera.Subject = null;
        if (camera.Node.Get<iCameraTrail>() is { } trail)
        {
            trail.SwitchToCameraListener();
            trail.Active = false;
        }
    }

    void Restore()
    {
        if (m_MainCamera is not { Alive: true } camera)
            return;

        (camera.Near, camera.Far, camera.FieldOfView) = (m_fNear_Backup, m_fFar_Backup, m_fFov_Backup);
        if (camera.Node.Get<iCameraController>() is { } controller)
            (controller.Position, controller.Rotation) = (m_v3Pos_Backup, m_qtRotation_Backup);

        if (camera.Node.Get<iCameraTrail>() is { } trail)
        {
            trail.SwitchToTargetListener();
            trail.Active = true;
        }
    }

    void OnOrderBegin() => m_OnOrderBeginFunc?.Invoke();

    void OnOrderEnd()
    {
        Restore();
        m_OnOrderEndFunc?.Invoke();
        m_OnOrderBeginFunc = null;
        m_OnOrderEndFunc = null;

        // Played again while it lingers, it would be destroyed halfway and never end.
        m_dictCache.Remove(CutSceneFolder + m_CGInfo.sCG);
        m_dictCache.Remove(ContentFolder + m_CGInfo.sCGContent);
        m_RoamOrder?.Node.Destroy(LingerTime);
        m_MSModelShowManager?.Destroy();
        m_MSModelShowManager?.Node.Destroy(LingerTime);

        // A hunter would take the actors for prey.
        m_MSModelShowManager?.Node.Active = false;
        m_MSModelShowManager = null;

        CSoundScene.GetInstance().StopAmbience();
        CSoundScene.GetInstance().PlayBGM(m_CGInfo.sCGBGM);
    }
}
