namespace Zelko;

/// <summary>A numbered set of places in a level: where hunters are born, monsters spawn and hover, and missions begin and end.</summary>
public class CStartPointManager
{
    const int ColorParts = 4;

    /// <summary>A point with its distance from the position that was asked about.</summary>
    readonly record struct CClosePoint(float fDis, CStartPoint point);

    int m_nID;
    Vector4 m_Color;
    readonly OrderedDictionary<int, CStartPoint> m_dictStartPoint = [];
    readonly List<CClosePoint> m_ltClosePoint = [];

    public int ID { get => m_nID; set => m_nID = value; }
    public Vector4 GizmosColor { get => m_Color; set => m_Color = value; }

    /// <summary>Where hunters begin in a level.</summary>
    public static CStartPointManager OfBirths(GameLevelInfo level)
    {
        var births = new CStartPointManager();
        births.Load(iGameSceneBase.StartPointPath + level.nBirthPos);
        return births;
    }

    /// <summary>Reads the set from a text resource; false, with the set unchanged, when there is none.</summary>
    public bool Load(string sPath)
    {
        if (Resources.Text(sPath) is not { Length: > 0 } text)
            return false;

        ParseXml(text);
        return true;
    }

    /// <summary>Replaces the set; a damaged point is logged and left out, and a set without id or colour stays empty.</summary>
    public void ParseXml(string text)
    {
        m_dictStartPoint.Clear();
        LogDamage(() => Read(XmlRow.Parse(text)));
    }

    void Read(XmlRow set)
    {
        if (set.Int("id") is not { } id)
            return;

        m_nID = id;
        if (set.Floats("color") is not { Length: >= ColorParts } color)
            return;

        m_Color = new(color);
        foreach (var row in set.Rows("Point"))
            LogDamage(() => ReadPoint(row));
    }

    void ReadPoint(XmlRow row)
    {
        if (row.Int("id") is { } id)
            Set(id, new() { v3Pos = row.Vector("pos") ?? Vector3.Zero, v3Size = row.Vector("size") ?? Vector3.One });
    }

    void LogDamage(Action read)
    {
        try
        {
            read();
        }
        catch (Exception error) when (XmlRow.IsBadInput(error))
        {
            Log.Error($"point set {m_nID}: {error.Message}");
        }
    }

    public OrderedDictionary<int, CStartPoint> GetData() => m_dictStartPoint;

    public CStartPoint? Get(int nID) => m_dictStartPoint.GetValueOrDefault(nID);

    public void Set(int nID, CStartPoint point) => m_dictStartPoint[nID] = point;

    public void Del(int nID) => m_dictStartPoint.Remove(nID);

    public CStartPoint? GetRandom() =>
        m_dictStartPoint.Count > 0 ? m_dictStartPoint.GetAt(Chance.Index(m_dictStartPoint.Count)).Value : null;

    /// <summary>One of the nearest points beyond a distance; any point when there are too few to choose among.</summary>
    public CStartPoint? GetRandomClosePoint(Vector3 v3Pos, int nCount, float fMinDistance) => Choose(v3Pos, nCount, fMinDistance, order: 1);

    /// <summary>One of the farthest points; any point when the set is no larger than the count.</summary>
    public CStartPoint? GetRandomFarestPoint(Vector3 v3Pos, int nCount) => Choose(v3Pos, nCount, minDistance: -1, order: -1);

    CStartPoint? Choose(Vector3 position, int count, float minDistance, int order)
    {
        if (count >= m_dictStartPoint.Count)
            return GetRandom();

        m_ltClosePoint.Clear();
        foreach (var point in m_dictStartPoint.Values)
        {
            float distance = Vector3.Distance(point.v3Pos, position);
            if (distance <= minDistance)
                continue;

            int place = 0;
            while (place < m_ltClosePoint.Count && m_ltClosePoint[place].fDis * order <= distance * order)
                place++;

            m_ltClosePoint.Insert(place, new(distance, point));
        }

        return m_ltClosePoint.Count > 0 ? m_ltClosePoint[Chance.Index(Math.Min(count, m_ltClosePoint.Count))].point : GetRandom();
    }

    public bool IsInside2D(int nID, Vector3 v3Pos) => Get(nID)?.IsInside2D(v3Pos) == true;

    public bool IsInside3D(int nID, Vector3 v3Pos) => Get(nID)?.IsInside3D(v3Pos) == true;

    public bool IsInside2D(Vector3 v3Pos) => IsInside(v3Pos, anyHeight: true);

    public bool IsInside3D(Vector3 v3Pos) => IsInside(v3Pos, anyHeight: false);

    bool IsInside(Vector3 position, bool anyHeight)
    {
        foreach (var point in m_dictStartPoint.Values)
            if (anyHeight ? point.IsInside2D(position) : point.IsInside3D(position))
                return true;

        return false;
    }
}
