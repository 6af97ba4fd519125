namespace Zelko;

/// <summary>Lights a monster's body up for a moment when it is hit, in the colour of the weapon's element.</summary>
public sealed class HitFlash : Component
{
    const float BrightTime = 0.06f;
    const float DimTime = 0.05f;
    const float DimShare = 0.3f;

    /// <summary>Under rapid fire a flash for every hit would leave the monster pale throughout.</summary>
    const float ShortestPeriod = 0.3f;

    /// <summary>By element. Any more, and a dark hide would turn grey.</summary>
    static readonly Vector3[] Tints =
        [new(0.13f, 0.07f, 0.03f), new(0.16f, 0.05f, 0.01f), new(0.07f, 0.03f, 0.14f), new(0.02f, 0.07f, 0.14f)];

    List<SkinnedRenderer> skins = [];
    Vector3 tint;
    float age = ShortestPeriod;

    protected override void OnWake() => skins = Node.GetAllBelow<SkinnedRenderer>(inactiveToo: true);

    protected override void OnLate()
    {
        float strength = age < BrightTime ? 1 : age < BrightTime + DimTime ? DimShare : 0;
        foreach (var skin in skins)
            skin.Material["_Tint"] = new(tint * strength, 0);

        age += Clock.Delta;
        Enabled = age < ShortestPeriod;
    }

    public void Show(int element)
    {
        if (age < ShortestPeriod)
            return;

        tint = Tints[element >= 0 && element < Tints.Length ? element : kWeaponElementType.Normal];
        age = 0;
        Enabled = true;
    }
}
