namespace Zelko.Content;

/// <summary>What stands in dry, red country.</summary>
public static class Badlands
{
    public static readonly Paint Sand = 0xe2b27a;

    static readonly Paint[] Bands = [0x9a4a30, 0xb85f38, 0xd08a52, 0xa85236, 0xc87444, 0xe0a468, 0xb05a38, 0xd08850];

    /// <summary>The paint of a layer of the rock, counted from below; sand lies on whatever looks up.</summary>
    public static Paint Layer(int number, Vector3 center, Vector3 normal) =>
        (normal.Y > 0.6f ? Sand : Bands[Math.Max(number, 0) % Bands.Length]).Speckled(center, 0.12f);

    /// <summary>A banded needle of rock that carries a broad cap; pale, so that it stands out before the walls.</summary>
    public static Sculpture Hoodoo(int seed, float height, float radius)
    {
        (float Girth, float Share)[] profile =
        [
            (0, 1.02f), (0.8f, 1), (0.95f, 0.9f), (0.42f, 0.84f),
            (0.5f, 0.66f), (0.68f, 0.56f), (0.6f, 0.36f), (0.85f, 0.2f), (1.1f, -0.06f),
        ];
        var model = new Sculpture();
        model.Loft(
            profile.Length,
            7,
            knot => Arena.Around(knot.Angle, radius * profile[knot.Ring].Girth * knot.Vary(seed, 0.14f))
                + Vector3.UnitY * height * profile[knot.Ring].Share,
            face => Layer(profile.Length - 2 - face.Ring, face.Center, face.Normal).Mix(Camp.Cream, face.Ring % 2 == 0 ? 0.75f : 0.4f));
        return model;
    }

    public static Sculpture Cactus()
    {
        Paint[] skin = [0x4a7a3e, 0x56904a, 0x68a452, 0x8abc5c];
        var model = new Sculpture();
        model.Tube([new(0, -0.3f, 0), new(0, 1.8f, 0), new(0, 3.3f, 0), new(0, 3.6f, 0)], [0.32f, 0.38f, 0.32f, 0.12f], 6, skin);
        foreach (int side in (int[])[-1, 1])
        {
            var (root, reach) = (Vector3.UnitY * (1.8f + 0.3f * side), Vector3.UnitX * side);
            Vector3[] arm = [root, root + reach * 0.7f, root + reach * 0.92f + Vector3.UnitY * 0.35f, root + reach + Vector3.UnitY * 1.1f];
            model.Tube(arm, [0.2f, 0.22f, 0.22f, 0.14f], 5, skin);
        }

        model.Cone(new(0, 3.78f, 0), new(0, 3.5f, 0), 0.16f, 0xff7a9a, 5);
        return model;
    }

    /// <summary>The timbered mouth of a mine in a heap of rock, with a lamp and an ore cart on rails that run toward +z.</summary>
    public static Sculpture Mine(Stone stone)
    {
        var model = new Sculpture();
        model.Add(Rocks.Rock(2, new(5.5f, 5, 2.6f), 120, stone), Site.Placement(new(0, 0, -3.6f)));
        model.Box(new(0, 1.4f, -0.9f), new(1.3f, 1.5f, 1.2f), 0x241a18);
        model.Box(new(0, 3.05f, -0.8f), new(1.9f, 0.22f, 1.35f), Camp.Wood);
        model.Box(new(1.85f, 2.3f, 0.6f), new(0.16f, 0.22f, 0.16f), Camp.Lamplight);
        model.BothSides(() =>
        {
            model.Box(new(1.45f, 1.4f, -0.8f), new(0.2f, 1.5f, 1.25f), Camp.DarkWood);
            model.Box(new(0.45f, 0.16f, 1.4f), new(0.04f, 0.05f, 1.3f), Camp.Iron);
            model.Rod(new(0.4f, 0.42f, 1.2f), new(0.56f, 0.42f, 1.2f), 0.24f, Camp.Iron, 6);
            model.Rod(new(0.4f, 0.42f, 2), new(0.56f, 0.42f, 2), 0.24f, Camp.Iron, 6);
        });
        model.Box(new(0, 0.85f, 1.6f), new(0.42f, 0.34f, 0.62f), 0x7a4a38, top: 1.25f);
        model.Add(Rocks.Crystals(8, 5, 0.9f, new(Paint.Glow(0xd98a14), 0xffe27a)), Site.Placement(new(0, 1.2f, 1.6f)));
        return model;
    }
}
