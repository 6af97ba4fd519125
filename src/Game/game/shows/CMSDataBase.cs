using System.Xml.Linq;

namespace Zelko.MSDataUnit;

public enum kMSDataType
{
    None,
    Tele,
    Move,
    Anim,
}

/// <summary>An entry of a model show's script: something that the model does at a time.</summary>
public class CMSDataBase(kMSDataType type = kMSDataType.None)
{
    public float m_fTimeBegin;
    public float m_fTimeEnd;
    public readonly kMSDataType m_Type = type;

    /// <summary>The entry that a script row describes; null for an unknown type.</summary>
    public static CMSDataBase? FromXml(XmlRow row)
    {
        CMSDataBase? entry = (kMSDataType?)row.Int("Type") switch
        {
            kMSDataType.Tele => new CMSDataTele(),
            kMSDataType.Move => new CMSDataMove(),
            kMSDataType.Anim => new CMSDataAnim(),
            _ => null,
        };
        entry?.Read(row);
        return entry;
    }

    protected virtual void Read(XmlRow row)
    {
        row.Read("Begin", ref m_fTimeBegin);
        row.Read("End", ref m_fTimeEnd);
    }

    public XElement ToXml() => new("MSNode",
        XmlText.Attribute("Begin", m_fTimeBegin),
        XmlText.Attribute("End", m_fTimeEnd),
        XmlText.Attribute("Type", (int)m_Type),
        OwnAttributes());

    protected virtual XAttribute[] OwnAttributes() => [];

    /// <summary>A short text for lists of entries.</summary>
    public virtual string GetDesc() => m_Type.ToString();

    public virtual void Perform(iMSModel model) { }
}

/// <summary>Names a place; it is kept in the script but moves nothing.</summary>
public class CMSDataTele(kMSDataType type = kMSDataType.Tele) : CMSDataBase(type)
{
    public Vector3 m_v3Dst;

    protected override void Read(XmlRow row)
    {
        base.Read(row);
        m_v3Dst = row.Vector("dst") ?? Vector3.Zero;
    }

    protected override XAttribute[] OwnAttributes() => [XmlText.Attribute("dst", m_v3Dst.X, m_v3Dst.Y, m_v3Dst.Z)];

    public override string GetDesc() => $"dst: {m_v3Dst}";
}

/// <summary>Walks to a place, from the entry's begin to its end.</summary>
public class CMSDataMove() : CMSDataTele(kMSDataType.Move)
{
    public string m_sAnim = "";

    /// <summary>The clip's speed for each unit a second of walking speed.</summary>
    public float m_fAnimRate;

    protected override void Read(XmlRow row)
    {
        base.Read(row);
        row.Read("moveanim", ref m_sAnim);
        row.Read("moveanimrate", ref m_fAnimRate);
    }

    protected override XAttribute[] OwnAttributes() =>
        [.. base.OwnAttributes(), XmlText.Attribute("moveanim", m_sAnim), XmlText.Attribute("moveanimrate", m_fAnimRate)];

    public override void Perform(iMSModel model) => model.Move(m_v3Dst, m_sAnim, m_fAnimRate, m_fTimeEnd - m_fTimeBegin);
}

/// <summary>Plays a clip.</summary>
public class CMSDataAnim() : CMSDataBase(kMSDataType.Anim)
{
    public string m_sAnim = "";
    public WrapMode m_WrapMode;
    public float m_fAnimSpeed;
    public float m_fAnimTime;

    protected override void Read(XmlRow row)
    {
        base.Read(row);
        row.Read("animname", ref m_sAnim);
        m_WrapMode = (WrapMode)(row.Int("wrapmode") ?? 0);
        row.Read("animspeed", ref m_fAnimSpeed);
        row.Read("animtime", ref m_fAnimTime);
    }

    protected override XAttribute[] OwnAttributes() =>
    [
        XmlText.Attribute("animname", m_sAnim),
        XmlText.Attribute("wrapmode", (int)m_WrapMode),
        XmlText.Attribute("animspeed", m_fAnimSpeed),
        XmlText.Attribute("animtime", m_fAnimTime),
    ];

    public override string GetDesc() => $"anim: {m_sAnim}";

    public override void Perform(iMSModel model) => model.CrossAnim(m_sAnim, m_WrapMode, m_fAnimSpeed, m_fAnimTime);
}
