namespace Zelko;

/// <summary>One entry of a clip table: the clip of a model that plays an action.</summary>
public sealed record CAnimInfo(kAnimEnum m_Type, string m_sAnimName, float m_fStep = 0);

/// <summary>An actor's clip table.</summary>
public sealed class CAnimData
{
    readonly Dictionary<kAnimEnum, CAnimInfo> m_dictAnimData = [];

    public Dictionary<kAnimEnum, CAnimInfo> GetData() => m_dictAnimData;

    /// <summary>Adds an entry; the first one of a kind wins.</summary>
    public void Add(CAnimInfo info) => m_dictAnimData.TryAdd(info.m_Type, info);

    public void AddRange(IEnumerable<CAnimInfo> clips)
    {
        foreach (var info in clips)
            Add(info);
    }

    /// <summary>The clip's name, or the empty text when the table lacks the kind.</summary>
    public string GetName(kAnimEnum type) => m_dictAnimData.TryGetValue(type, out var info) ? info.m_sAnimName : "";

    public float GetStep(kAnimEnum type) => m_dictAnimData.TryGetValue(type, out var info) ? info.m_fStep : 0;

    public void Cleanup() => m_dictAnimData.Clear();
}
