namespace Zelko;

/// <summary>A pool of copies of one template, which grows whenever all of them are out.</summary>
public class CPoolManage
{
    public SceneNode? m_NodeFree;
    public SceneNode? m_NodePlay;
    public SceneNode? m_Prefab;
    public readonly List<kwUIPoolObject> m_ltCache = [];

    /// <summary>Loads the template once and fills the pool; without a play node, objects are given out to the scene's root.</summary>
    public void Initialize(string str, SceneNode? nodefree, SceneNode? nodeplay, int nCount)
    {
        if (str.Length > 0)
            m_Prefab ??= Resources.Template(str);
        m_NodeFree = nodefree;
        m_NodePlay = nodeplay;
        Resize(nCount);
    }

    public void Resize(int nCount)
    {
        while (m_Prefab != null && m_ltCache.Count < nCount)
            AddCopy(m_Prefab);
    }

    /// <summary>Gives out an inactive object for some seconds (0: until it is taken back); the caller places and activates it.</summary>
    public SceneNode? Get(float fTime)
    {
        if (m_Prefab == null)
            return null;

        var pooled = m_ltCache.Find(static entry => entry is { Alive: true, isFree: true }) ?? AddCopy(m_Prefab);
        pooled.GiveOut(fTime);
        return pooled.Node;
    }

    kwUIPoolObject AddCopy(SceneNode template)
    {
        var pooled = template.Copy().GetOrAdd<kwUIPoolObject>();
        pooled.Initialize(m_NodeFree, m_NodePlay);
        m_ltCache.Add(pooled);
        return pooled;
    }

    public void Destroy()
    {
        foreach (var pooled in m_ltCache.Where(entry => entry.Alive))
            pooled.Node.Destroy();
        m_ltCache.Clear();
    }
}
