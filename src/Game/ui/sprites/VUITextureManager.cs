namespace Zelko;

/// <summary>One page of an atlas; its frames are its node's children.</summary>
public class VUIMaterialInfo : Component
{
    public AtlasPage? Page { get; set; }

    public Material? material => Page?.Material;
}

/// <summary>One frame of an atlas.</summary>
public class VUITextureInfo : Component
{
    public AtlasFrame Frame { get; set; }

    /// <summary>With its margin, from the page's upper left corner.</summary>
    public Rect rect => Frame.Points;

    public Material? material => Node.Parent?.Get<VUIMaterialInfo>()?.material;
}

/// <summary>Answers a frame's name from one atlas, in its standard or its high-definition set.</summary>
public class VUITextureManager : Component
{
    /// <summary>The resource path of the description that is loaded when no other is given.</summary>
    public string? textureXml;

    /// <summary>The resource folder of the pages; without one they lie beside <see cref="textureXml"/>.</summary>
    public string? m_materialPath;

    public bool autoLoadWhenAwake;

    readonly Dictionary<string, VUITextureInfo> m_TextureCenter = [];
    readonly Dictionary<string, VUITextureInfo> m_TextureHDCenter = [];

    protected override void OnWake()
    {
        if (autoLoadWhenAwake)
            Load(null);
    }

    /// <summary>Loads the description at a resource path, or the manager's own.</summary>
    public void Load(string? path)
    {
        textureXml = path ?? textureXml;
        if (textureXml != null)
            Initialize(Resources.Text(textureXml) ?? "");
    }

    /// <summary>Takes its frames from the text of a description; an empty or broken one changes nothing.</summary>
    public void Initialize(string content)
    {
        string beside = m_materialPath == null ? textureXml ?? "" : m_materialPath + "/";
        if (content == "" || AtlasDescription.Parse(content, beside) is not { } description)
            return;

        Fill(m_TextureCenter, description.StandardFrames);
        Fill(m_TextureHDCenter, description.Frames);
    }

    void Fill(Dictionary<string, VUITextureInfo> center, OrderedDictionary<string, AtlasFrame> frames)
    {
        center.Clear();
        foreach (var (name, frame) in frames)
        {
            var page = GetGameObject<VUIMaterialInfo>(Path.GetFileName(frame.Page.Path));
            page.Get<VUIMaterialInfo>()!.Page = frame.Page;
            // Nothing in it is drawn or stepped, so no frame need walk through it.
            page.Active = false;
            (center[name] = GetModule<VUITextureInfo>(page, name)).Frame = frame;
        }
    }

    public SceneNode GetGameObject<T>(string name) where T : Component, new() => GetModule<T>(Node, name).Node;

    public static T GetModule<T>(SceneNode node, string name) where T : Component, new() => VUITool.FindOrAdd<T>(node, name);

    public VUITextureInfo? GetTextureInfo(string name) => GetTextureInfo(name, VUI.IsRetina());

    public VUITextureInfo? GetTextureInfo(string name, bool isRetina) =>
        (isRetina ? m_TextureHDCenter : m_TextureCenter).GetValueOrDefault(name);
}
