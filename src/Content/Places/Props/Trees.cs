namespace Zelko.Content;

/// <summary>Trees, living and dead.</summary>
public static class Trees
{
    static readonly Paint[] Bark = [0x6a4a30, 0x6e4e33, 0x7a5638, 0x84603e];

    /// <summary>A broad tree with a dark, heaped crown.</summary>
    public static Sculpture Oak(int triangles = 150) => Broadleaf(
        triangles,
        new(0x2f6a3a, 0x8cc04c),
        (new(0.1f, 4.9f, 0), 1.7f), (new(-1.4f, 4.3f, 0.5f), 1.25f), (new(1.4f, 4.4f, -0.4f), 1.3f),
        (new(0.2f, 4.4f, -1.3f), 1.2f), (new(0.4f, 5.7f, 0.2f), 1.1f));

    /// <summary>A broad tree with a light, flat crown.</summary>
    public static Sculpture Lime(int triangles = 150) => Broadleaf(
        triangles,
        new(0x3f7a34, 0xb4cc50),
        (new(0.2f, 5, 0), 1.8f), (new(-1.2f, 4.5f, -0.6f), 1.2f), (new(1.2f, 4.7f, 0.7f), 1.35f), (new(0, 4.3f, 1.3f), 1.2f));

    /// <summary>Melted balls of leaves that grow lighter toward their tops.</summary>
    public static Sculpture Crown(int triangles, Shades leaves, params (Vector3 Center, float Radius)[] balls)
    {
        float bottom = balls.Min(ball => ball.Center.Y - ball.Radius * 0.8f);
        float top = balls.Max(ball => ball.Center.Y + ball.Radius * 0.7f);
        float Lightness(Facet facet) => 0.1f + 0.6f * Maths.Rate(bottom, top, facet.Center.Y);

        return Lumps.Melt(
            triangles,
            balls[0].Radius * 0.13f,
            facet => leaves[Lightness(facet) + 0.3f * facet.Normal.Y + 0.1f * Shaping.Hash(facet.Center)],
            [.. balls.Select(ball => Lumps.Ball(ball.Center, ball.Radius, ball.Radius * 0.8f, ball.Radius * 0.62f))]);
    }

    /// <summary>Tiers of jagged cones, with snow on this share of each.</summary>
    public static Sculpture Pine(int tiers, int boughs, Shades needles, float snow = 0)
    {
        var model = new Sculpture();
        model.Tube([new(0, -0.4f, 0), new(0, 2.5f, 0)], [0.36f, 0.25f], 6, Bark, caps: false);
        model.Swaying(point => MathF.Max(0, point.Y - 2) * 0.04f, () =>
        {
            for (int tier = 0; tier < tiers; tier++)
                PineTier(model, 5f * tier / tiers, 5f / tiers, boughs, needles, snow);
        });
        return model;
    }

    /// <summary>A bent trunk under a whorl of fronds, which stands at <paramref name="top"/>.</summary>
    public static Sculpture Palm(Vector3 top)
    {
        const int Fronds = 8;

        var model = new Sculpture();
        Vector3 Along(float share) => Shaping.Arc(new(0, -0.3f, 0), Vector3.UnitY * top.Y / 2, top, share);
        Paint[] bands = [0x8a6a48, 0xa88458, 0x8a6a48, 0xa88458];
        model.Tube([Along(0), Along(0.35f), Along(0.7f), top], [0.34f, 0.24f, 0.2f, 0.18f], 6, bands, caps: false);
        model.Swaying(point => 0.1f + 0.12f * Plan.Apart(point, top), () =>
        {
            for (int i = 0; i < Fronds; i++)
            {
                var reach = Plan.Around(i * MathF.Tau / Fronds + 0.2f * (i % 3), 2.4f + 0.3f * (i % 2));
                var bend = top + reach * 0.55f + Vector3.UnitY * (0.6f + 0.3f * (i % 3));
                model.Frond(top, bend, top + reach + Vector3.UnitY * (0.45f * (i % 3) - 1.2f), 0.48f, 3);
            }
        });
        return model;
    }

    public static Sculpture Dead(int seed, float height, Shades wood)
    {
        var model = new Sculpture();
        var dice = new Random(seed);
        Vector3 Up(float share, float wander) => Plan.Around(dice.Angle(), wander) with { Y = height * share };

        var (fork, neck) = (Up(0.4f, 0.25f), Up(0.75f, 0.6f));
        Vector3[] trunk = [new(0, -0.4f, 0), fork, neck, neck + Up(0.3f, 0.5f)];
        model.Tube(trunk, [0.42f, 0.27f, 0.15f, 0.03f], 6, [wood.Dark, wood.Dark, wood.Light], caps: false);
        for (int i = 0; i < 5; i++)
        {
            var root = Vector3.Lerp(fork, neck, i * 0.22f);
            var reach = (Plan.Around(i * Shaping.GoldenAngle + seed) with { Y = 0.55f }) * dice.Between(1.2f, 1.8f) * (1 - 0.08f * i);
            model.Horn(root, root + reach * 0.8f, root + reach + Vector3.UnitY * 0.6f, 0.12f, wood.Dark, wood.Light, 4);
        }

        return model;
    }

    /// <summary>A fallen trunk with moss on it, lying along z.</summary>
    public static Sculpture Log()
    {
        var model = new Sculpture();
        model.Tube([new(0, 0.5f, -3), new(0, 0.55f, 0), new(0.2f, 0.5f, 2.6f)], [0.62f, 0.58f, 0.5f], 8, [0x7a5638, 0x8a6644, 0x7a5638]);
        model.Tube([new(0, 0.5f, -3.02f), new(0, 0.55f, 0), new(0.2f, 0.5f, 2.62f)], [0.5f, 0.4f, 0.4f], 8, [0xd9b07a]);
        model.Tube([new(0, 0.6f, -0.8f), new(0.7f, 1.5f, -0.4f)], [0.2f, 0.1f], 5, [0x7a5638]);
        for (int i = 0; i < 4; i++)
            model.Box(new(0.05f, 1.06f, -1.6f + i * 1.05f), new(0.28f, 0.07f, 0.4f), 0x7fa34a, Shaping.Turn(0, i), top: 0.8f);
        return model;
    }

    static Sculpture Broadleaf(int triangles, Shades leaves, params (Vector3 Center, float Radius)[] balls)
    {
        const int TrianglesForBoughs = 100;

        var model = new Sculpture();
        model.Tube([new(0, -0.3f, 0), new(0.05f, 1.4f, 0), new(0.3f, 4.2f, 0.1f)], [0.48f, 0.3f, 0.18f], 6, Bark, caps: false);
        if (triangles > TrianglesForBoughs)
        {
            model.Tube([new(0.15f, 2.4f, 0), new(-0.7f, 3.3f, 0.3f), new(-1.2f, 4, 0.4f)], [0.16f, 0.11f, 0.06f], 4, Bark, caps: false);
            model.Tube([new(0.2f, 2.7f, 0), new(1.1f, 3.9f, -0.1f)], [0.14f, 0.07f], 4, Bark, caps: false);
        }

        model.Swaying(_ => 0.25f, () => model.Add(Crown(triangles, leaves, balls), Matrix4x4.Identity));
        return model;
    }

    // A tier's level runs from 0 at the foot to 5 at the tip; its span is how many such levels it stands for.
    static void PineTier(Sculpture model, float level, float span, int boughs, Shades needles, float snow)
    {
        var center = Vector3.UnitY * (1.7f + level * 1.25f);
        var tip = center + Vector3.UnitY * (2 - level * 0.12f) * span;
        float radius = 2.15f * (1 - level * 0.17f);
        var paint = needles[level / 5];
        Vector3[] hem =
        [
            .. Enumerable.Range(0, boughs * 2).Select(i => center + Vector3.UnitY * (i % 2 == 0 ? 0.2f : -0.14f)
                + Plan.Around(-(i + level / 2) * MathF.PI / boughs, radius * (i % 2 == 0 ? 0.72f : 1))),
        ];

        model.Fan([.. Enumerable.Reverse(hem)], center + Vector3.UnitY * 0.45f, _ => paint * 0.55f);
        if (snow == 0)
        {
            model.Fan(hem, tip, side => paint * (side % 2 == 0 ? 1 : 0.88f));
            return;
        }

        Vector3[] snowLine = [.. hem.Select((point, i) => Vector3.Lerp(tip, point, snow * Noise.Vary(i, (int)level, 0.2f)))];
        model.Band(hem, snowLine, side => paint * (side % 2 == 0 ? 1 : 0.88f));
        model.Fan(snowLine, tip, _ => 0xdfe8f0);
    }
}
