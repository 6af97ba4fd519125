using Zelko.Content;
using static Zelko.Bake.Polygon;
using static Zelko.Bake.Solids;

namespace Zelko.Bake;

// The flat spoils: skins, scales, plates and sails.
sealed partial class Spoil
{
    static readonly Vector2[] Pelt = Signs.Mirrored(
        0.2f, 1, 0.36f, 0.68f, 0.82f, 0.86f, 0.98f, 0.52f, 0.6f, 0.24f, 0.58f, -0.22f,
        0.98f, -0.52f, 0.8f, -0.88f, 0.3f, -0.68f, 0, -1.12f);

    static readonly Vector2[] Scute = Signs.Mirrored(0.22f, 0.48f, 0.4f, 0.3f, 0.34f, -0.2f, 0, -0.54f);
    static readonly Vector2[] Lame = Signs.Mirrored(0, 0.5f, 0.72f, 0.34f, 0.9f, -0.1f, 0.52f, -0.32f, 0, -0.5f);

    /// <summary>A skin stretched flat, or three rolled up.</summary>
    public void Hide()
    {
        if (prime)
        {
            Rolls(quarry.Hide, quarry.Stripe);
            return;
        }

        model.Slice(Pelt, quarry.Hide, bevel: 0.1f);
        foreach (float y in (float[])[0.48f, 0.06f, -0.36f])
            model.Slice(Signs.Mirrored(0, 0.08f, 0.46f, 0.16f, 0, -0.2f).Moved(0, y), quarry.Stripe, 0.11f, 0.03f, 0.01f);
    }

    public void ChestHide()
    {
        if (prime)
        {
            Rolls(quarry.Belly, quarry.Hide);
            return;
        }

        model.Slice(Pelt, quarry.Hide, bevel: 0.1f);
        foreach (var (y, width) in ((float, float)[])[(0.52f, 0.3f), (0.19f, 0.42f), (-0.14f, 0.42f), (-0.47f, 0.3f)])
            model.Slice(Box(-width, 0.16f, width, -0.16f).Moved(0, y), quarry.Belly, 0.1f, bevel: 0.06f);
        model.BothSides(() => Stud(new(0.72f, 0.58f, 0.12f)));
    }

    public void Scales()
    {
        var places = prime
            ? Of(-0.72f, -0.45f, 0.72f, -0.45f, 0, -0.5f, -0.37f, 0.05f, 0.37f, 0.05f, 0, 0.55f)
            : Of(-0.38f, -0.2f, 0.38f, -0.2f, 0, 0.3f);
        Paint[] paints = [quarry.Hide, quarry.Accent, quarry.Hide.Mix(quarry.Belly, 0.3f)];
        foreach (var (index, place) in places.Index())
            model.Gem(Scute.Moved(place.X, place.Y), paints[index % paints.Length].Glossy, new(place, 0.3f), index * 0.12f);
    }

    /// <summary>Overlapping plates of the back.</summary>
    public void Armour()
    {
        for (int row = 0; row < 3; row++)
        {
            float y = (row - 1) * 0.55f, z = row * 0.2f, width = 0.76f + row * 0.14f;
            var lame = Lame.Scaled(width, 1).Moved(0, y);
            model.Slice(lame, Gold, z, 0.08f, 0.06f);
            model.Gem(lame.Wound().Inset(0.09f), quarry.Hide, new(0, y, 0.26f), z + 0.05f);
            foreach (float x in prime ? [-0.5f, 0, 0.5f] : (float[])[0])
                model.Cone(new(x * width, y - 0.1f, z + 0.1f), new(x * 1.5f, y + 0.4f, z + 0.6f), 0.19f, quarry.Horn, 5);
        }
    }

    public void Greave()
    {
        var shin = Signs.Mirrored(0.5f, 0.4f, 0.52f, -0.1f, 0.32f, -0.75f, 0.44f, -1, 0, -1.12f);
        var knee = Signs.Mirrored(0, 1.1f, 0.5f, 0.88f, 0.64f, 0.42f, 0, 0.05f);
        model.Gem(shin, quarry.Hide.Glossy, new(0, -0.2f, 0.42f));
        model.Slice(knee, Gold, 0.3f, 0.08f, 0.06f);
        model.Gem(knee.Wound().Inset(0.11f), quarry.Hide.Mix(quarry.Belly, 0.3f).Glossy, new(0, 0.6f, 0.32f), 0.36f);
        model.Slice(Signs.Mirrored(0, -0.62f, 0.4f, -0.5f, 0.36f, -0.68f, 0, -0.82f), Gold, 0.24f, 0.08f, 0.04f);
        foreach (float y in prime ? [0.5f, 0, -0.5f] : (float[])[0.5f])
            model.BothSides(() =>
                model.Tusk(new(0.3f, y, 0), new(0.85f, y, 0), new(1 + y * 0.2f, y + 0.45f, 0), 0.17f, Ivory * 0.8f, Ivory));
    }

    public void BackPlates()
    {
        var plate = Signs.Mirrored(0, 1.05f, 0.4f, 0.5f, 0.68f, -0.1f, 0.36f, -0.72f);
        foreach (int place in prime ? [-1, 1, 0] : (int[])[0])
            model.Leaning(-24 * place, new(0, -1, 0), new Vector3(place * 0.2f, -0.15f, -0.3f) * Math.Abs(place), () =>
            {
                model.Slice(plate, quarry.Stripe * 1.3f, 0, 0.1f, 0.08f);
                model.Gem(plate.Wound().Inset(0.15f), quarry.Accent, new(0, -0.1f, 0.2f), 0.06f);
            });
        Root(-0.8f, 0.75f);
    }

    public void Crest()
    {
        var feather = Signs.Mirrored(0, 1.55f, 0.27f, 1.15f, 0.08f, 0);
        int reach = prime ? 3 : 2;
        for (int place = -reach; place <= reach; place++)
        {
            float size = 1 - 0.07f * Math.Abs(place);
            model.Leaning(21 * place, Vector3.Zero, new(0, -0.6f, -0.1f * Math.Abs(place)), () =>
            {
                model.Gem(feather.Scaled(size, size), quarry.Accent, new(0, 1.05f * size, 0.16f));
                model.Gem(feather.Scaled(0.6f * size, 0.68f * size), quarry.Belly, new(0, 0.7f * size, 0.12f), 0.1f);
            });
        }
        Root(-0.62f, 0.6f);
    }

    public void Frill()
    {
        const int Sectors = 12;
        float[] radii = [0, 0.34f, 0.56f, 0.84f, 1];
        static Vector3 At(int sector, float radius) =>
            new(Direction(0.64f * sector / Sectors - 0.07f) * radius, 0.4f * (1 - radius * radius));
        Paint PaintOf(int sector, int band) => band switch
        {
            0 => quarry.Hide,
            1 => quarry.Stripe,
            2 => (sector + 1) / 2 % 2 == 1 ? quarry.Accent : quarry.Hide,
            _ => quarry.IsBoss ? Gold : quarry.Belly,
        };

        model.Sheet(Sectors + 1, radii.Length, (sector, ring) => new Corner(At(sector, radii[ring]), 0), PaintOf);
        for (int sector = 0; sector <= Sectors; sector += prime ? 1 : 2)
            model.Cone(At(sector, 0.94f), At(sector, prime && sector % 2 == 0 ? 1.42f : 1.26f), 0.12f, quarry.Horn, 5);
        model.Lump(new(0, -0.2f, 0.3f), new(0.48f, 0.5f, 0.25f), quarry.Hide);
        model.BothSides(() =>
            model.Tusk(new(0.22f, -0.15f, 0.45f), new(0.3f, -0.1f, 0.8f), new(0.42f, 0.3f, 1), 0.13f, quarry.HornRoot, quarry.Horn));
    }

    /// <summary>A wing's skin between its fingers, or a pair.</summary>
    public void Wing()
    {
        if (prime)
            model.Leaning(-28, new(-0.9f, -0.3f, 0), new(-0.05f, -0.3f, -0.4f), WingSkin);
        WingSkin();
        Clasp(new(-0.78f, 0, 0), new(0.4f, 1, 0), 0.14f);
        Tie(new(-0.88f, -0.25f, -0.15f), new(0.4f, 1, 0), 0.26f);
    }

    void WingSkin()
    {
        Vector3 wrist = new(-0.45f, 0.8f, 0.1f), shoulder = new(-0.95f, -0.45f, 0);
        Vector3[] tips = [new(1.15f, 0.75f, 0), new(0.85f, -0.2f, 0.15f), new(0.05f, -0.75f, 0.15f), shoulder];
        for (int bay = 0; bay + 1 < tips.Length; bay++)
        {
            var hollow = Vector3.Lerp((tips[bay] + tips[bay + 1]) / 2, wrist, 0.2f) - Vector3.UnitZ * 0.18f;
            model.Triangle(wrist, hollow, tips[bay], quarry.Accent);
            model.Triangle(wrist, tips[bay + 1], hollow, quarry.Accent);
            model.Tube([wrist, (wrist + tips[bay]) / 2 + new Vector3(0, 0.06f, 0.04f), tips[bay]], [0.1f, 0.07f, 0.03f], 5, [quarry.Hide]);
        }
        model.Tube([shoulder, wrist], [0.15f, 0.12f], 6, [quarry.Hide]);
        model.Ball(wrist, 0.16f, quarry.Hide);
        model.Tusk(wrist, wrist + new Vector3(-0.1f, 0.35f, 0), wrist + new Vector3(-0.45f, 0.3f, 0), 0.1f, quarry.HornRoot, quarry.Horn);
    }

    void Rolls(Paint skin, Paint stripe)
    {
        float[] stations = [-0.85f, -0.6f, -0.4f, -0.1f, 0.1f, 0.4f, 0.6f, 0.85f];
        var aslant = Matrix4x4.CreateRotationY(-0.7f) * Matrix4x4.CreateRotationX(0.3f);
        model.Placed(aslant, () =>
        {
            foreach (var axis in (Vector3[])[new(0, -0.2f, -0.36f), new(0, -0.2f, 0.36f), new(0, 0.4f, 0)])
            {
                Vector3 At(float x) => axis with { X = x };
                Paint[] bands = [.. stations.Select((_, ring) => ring % 2 == 0 ? stripe : skin), skin];
                model.Tube([.. stations.Select(At)], [.. stations.Select(_ => 0.38f)], 8, bands);
                model.Rod(At(0.85f), At(0.87f), 0.26f, skin.Mix(Ivory, 0.7f));
                model.Rod(At(0.85f), At(0.89f), 0.13f, stripe);
            }
            model.Loop(Vector3.Zero, Vector3.UnitX, 0.74f, 0.09f, quarry.IsBoss ? Gold : Cord);
        });
    }

    /// <summary>The strip of hide from which a crest or a plate grows.</summary>
    void Root(float y, float reach)
    {
        model.Tube([new(-reach, y - 0.08f, 0.1f), new(0, y, 0.1f), new(reach, y - 0.08f, 0.1f)], [0.15f, 0.3f, 0.15f], 7, [quarry.Hide]);
        Stud(new(0, y, 0.36f));
    }

    void Stud(Vector3 place)
    {
        if (quarry.IsBoss)
            model.Ball(place, 0.16f, Gold);
    }
}
