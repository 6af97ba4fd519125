namespace Zelko;

/// <summary>Lights a monster's body up for a moment when it is hit, in the colour of the weapon's element.</summary>
public sealed class HitFlash : Component
{
    const float BrightTime = 0.06f;
    const float DimTime = 0.05f;
    const float DimShare = 0.3f;

    /// <summary>By element. Above 0.2 the monster would be a white ghost.</summary>
    static readonly Vector3[] Tints =
        [new(0.15f, 0.12f, 0.08f), new(0.16f, 0.06f, 0.01f), new(0.1f, 0.05f, 0.18f), new(0.03f, 0.09f, 0.16f)];

    List<SkinnedRenderer> skins = [];
    Vector3 tint;
    float age;

    protected override void OnWake() => skins = Node.GetAllBelow<SkinnedRenderer>(inactiveToo: true);

    protected override void OnLate()
    {
        float strength = age < BrightTime ? 1 : age < BrightTime + DimTime ? DimShare : 0;
        foreach (var skin in skins)
            skin.Material["_Tint"] = new(tint * strength, 0);

        age += Clock.Delta;
        Enabled = strength > 0;
    }

    public void Show(int element)
    {
        tint = Tints[element >= 0 && element < Tints.Length ? element : kWeaponElementType.Normal];
        age = 0;
        Enabled = true;
    }
}
