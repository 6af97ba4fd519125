namespace Zelko.Content;

/// <summary>The oldest of the three-horned: mossy rock on back and shield, one horn grown huge and the other broken off.</summary>
public sealed class WalkingMountain : ThreeHorn
{
    static readonly Paint Rock = 0x5c6068, RockTop = 0x8d939a, Moss = 0x7f9a3e;

    public WalkingMountain() => Trunk.Bulge(at => Vector3.One + new Vector3(0.08f, 0.3f, 0) * Shaping.Bell(at.Z, 1.6f, 0.8f));

    protected override Coloring OwnPaints { get; } = new(0x34343c, 0x7c6c60, 0xd8c8a4, 0x24242b, 0xd0482a, Paint.Glow(0xffb020));
    protected override float StripeSpacing => 0;

    protected override void Adorn(Sculpture model)
    {
        base.Adorn(model);
        for (int i = 0; i < 9; i++)
        {
            float arc = float.Lerp(0.04f, 0.96f, i / 8f);
            var outward = (OnShield(arc, 1) - OnShield(arc, 0)).Across(ShieldFacing).Unit();
            AddRock(model, new SkinSpot(OnShield(arc, 1.03f), ShieldFacing, outward, i), new(0.2f, 0.12f, 0.3f + 0.1f * (i % 2)));
        }

        Row(model, 6, 0.4f, 0.8f, 0, spot => AddRock(model, spot, new(0.36f, 0.2f + 0.12f * spot.Middle, 0.34f)));
        Row(model, 6, 0.42f, 0.8f, 0.62f, spot => AddRock(model, spot with { Index = spot.Index + 1 }, new(0.33f, 0.19f, 0.33f)));
        Row(model, 4, 0.5f, 0.76f, 1.15f, spot => AddRock(model, spot with { Index = 0 }, new(0.27f, 0.15f, 0.29f)));
        Row(model, 5, 0.12f, 0.36f, 0, spot => model.Spike(spot, spot.Leaning(0.8f) * (0.24f + 0.2f * spot.Share), 0.13f, Rock, RockTop));
        AddScars(model, new(0.5f, 1.98f, 3.62f), new(0.44f, 1.42f, 3.5f), 0.06f);
        AddScars(model, new(-1, 1.8f, 1.15f), new(-1, 1.25f, 0.95f), 0.08f, count: 3);
    }

    protected override void AddHorns(Sculpture model)
    {
        model.Horn(new(0.3f, 2.08f, 3.26f), new(0.66f, 2.7f, 3.6f), new(0.42f, 3.2f, 4.95f), 0.215f);
        model.Stump(new(-0.3f, 2.05f, 3.26f), new(-0.5f, 2.52f, 3.66f), 0.215f);
        model.Horn(new(0, 1.65f, 3.88f), new(0, 2.12f, 4.02f), new(0, 2.62f, 4.62f), 0.17f);
        model.Horn(new(0, 1.45f, 4.16f), new(0, 1.66f, 4.36f), new(0, 1.86f, 4.56f), 0.09f);
    }

    static void AddRock(Sculpture model, SkinSpot spot, Vector3 size) =>
        model.Slab(spot, size, Rock, (spot.Index % 3 == 1 ? Moss : RockTop).Speckled(spot.Point, 0.2f));
}
