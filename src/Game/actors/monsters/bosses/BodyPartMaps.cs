using static Zelko.CCharBoss.kPart;

namespace Zelko;

/// <summary>Which body part a hit bone belongs to, for each build of boss.</summary>
static class BodyPartMaps
{
    public static readonly Dictionary<string, int> Flier = new()
    {
        ["Bip01 Head"] = Head,
        ["Bip01 Spine"] = CCharBoss.kPart.Body,
    };

    public static readonly Dictionary<string, int> TwoLegged = new(Flier)
    {
        ["Bip01 L Foot"] = Leg,
        ["Bip01 R Foot"] = Leg,
    };

    public static readonly Dictionary<string, int> FourLegged = new(TwoLegged)
    {
        ["Bip01 L Hand"] = Leg,
        ["Bip01 R Hand"] = Leg,
    };

    /// <summary>Four legs, with the body's hit volume one bone further up the spine.</summary>
    public static readonly Dictionary<string, int> Plated = new(FourLegged.Where(bone => bone.Value != CCharBoss.kPart.Body))
    {
        ["Bip01 Spine1"] = CCharBoss.kPart.Body,
    };
}
