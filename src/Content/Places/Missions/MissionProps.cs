/*
 * Sculpts the mission models and hands them out again by name. MakeMeshes pairs a finished mesh
 * with its path, and Model makes a node that loads a mesh from a path built the same way, so names
 * must agree on both sides. The private methods build the sculptures from fixed numbers and
 * Noise.Cell, and keep no state between calls.
 */
namespace Zelko.Content;

/// <summary>The models of what missions set on a place: the sections of the fence, the nests and the chest.</summary>
public static class MissionProps
{
    public const float SectionWidth = 2;

    /// <summary>Whole, battered, fallen.</summary>
    public const int FenceStages = 3;

    /// <summary>The side of the square into which eggs are brought home.</summary>
    public const float HomeSize = 4;

    const string Folder = "Places/Missions/";

    /// <summary>For each kind of nest: its twigs, and what it is lined with.</summary>
    static readonly Dictionary<string, (Shades Twigs, Paint Lining)> Nests = new()
    {
        ["forest"] = (new(0x6a4a2c, 0xa07a48), 0xa8945a),
        ["lava"] = (new(0x3a2e30, 0x6a5048), 0x9a7a58),
        ["ice"] = (new(0x8a7a68, 0xd8c8a8), 0x6a5a4c),
        ["snow"] = (new(0x4a3828, 0x86664a), 0x8a8458),
    };

    /// <summary>
    /// Yields 11 meshes: the chest, four nests, and two looks of the fence at three stages. The
    /// chest is not passed through AsOneThing here because it does that itself, part by part.
    /// </summary>
    public static IEnumerable<(string Path, Mesh Mesh)> MakeMeshes()
    {
        yield return (Folder + "chest", Chest().ToMesh());
        foreach (var (kind, (twigs, lining)) in Nests)
            yield return (Folder + "nest_" + kind, Nest(twigs, lining).AsOneThing().ToMesh());
        for (int stage = 0; stage < FenceStages; stage++)
            for (int section = 0; section < 2; section++)
                yield return (Folder + SectionName(section, stage), Section(section, stage).AsOneThing().ToMesh());
    }

    /// <summary>Neighbouring sections of a fence have two looks in turn.</summary>
    public static string SectionName(int section, int stage) => $"fence_{section % 2}_{stage}";

    /// <summary>A node that shows one of these models.</summary>
    public static SceneNode Model(string name, SceneNode parent)
    {
        var node = new SceneNode(name, parent);
        node.Add(new MeshRenderer { Mesh = Resources.Mesh(Folder + name), Shadows = Shadows.Still, GivesWay = true });
        return node;
    }

    // Stakes along x that face north, with rails and a brace behind them.
    static Sculpture Section(int look, int stage)
    {
        const int Stakes = 5;
        float[] breakShares = [0, 0.45f, 1];
        float[] leans = [0.03f, 0.2f, 0.7f];

        var model = new Sculpture();
        for (int stake = 0; stake < Stakes; stake++)
        {
            // Five stakes stand 0.4 apart, from -0.8 to 0.8, so the gap stays 0.4 across the joint
            // with the next section.
            var foot = Vector3.UnitX * ((stake + 0.5f) / Stakes - 0.5f) * SectionWidth;
            float chance = Noise.Cell(stake, 4 + look);
            // Stepping by 2 modulo 5 gives the stakes the numbers 0 to 4 once each, out of order.
            // The limit is -0.5, 1.75 or 4.5 by stage, so none, two or all five break; at stage 1,
            // look 0 loses stakes 0 and 3, look 1 loses 0 and 2.
            bool broken = (stake * 2 + look) % Stakes < breakShares[stage] * Stakes - 0.5f;
            var lean = Plan.Spot(0.6f * (Noise.Cell(stake, look) - 0.5f), -chance) * leans[stage];
            model.Stake(foot, broken ? 0.15f + 0.45f * chance : 1.25f + 0.22f * chance, 0.19f, lean);
            if (broken)
                model.Pole(foot + new Vector3(0, 0.12f, -0.35f), foot + new Vector3(chance - 0.5f, 0.12f, -1.3f), 0.16f, Camp.Wood);
        }

        // With all stakes broken, nothing is left to hold rails, brace or banner.
        if (stage == FenceStages - 1)
            return model;

        var rail = new Vector3(SectionWidth / 2, 0.08f, 0.06f);
        model.Box(new(0, 0.45f, -0.22f), rail, Camp.DarkWood);
        // Only stages 0 and 1 come this far: the upper rail is level at 1.05, then askew at 0.85.
        model.Box(new(0, 1.05f - 0.2f * stage, -0.26f), rail, Camp.DarkWood, Shaping.Turn(0, 0, 0.25f * stage));
        model.Pole(new(0, 1 - 0.3f * stage, -0.25f), new(0, -0.2f, -1.15f), 0.1f, Camp.DarkWood);
        if (stage == 0 && look == 1)
            model.Banner(new(0, 1.25f, 0.24f), Vector3.UnitX * 0.4f);
        return model;
    }

    static Sculpture Nest(Shades twigs, Paint lining)
    {
        var model = new Sculpture();
        model.Lathe(Vector3.Zero, [(1.5f, -0.3f), (1.25f, 0.2f), (0.95f, 0.06f), (0, 0.05f)], 10, [twigs.Dark, twigs[0.4f], lining]);
        for (int twig = 0; twig < 34; twig++)
        {
            float angle = twig * Shaping.GoldenAngle;
            var middle = Plan.Around(angle, 1.12f + 0.26f * Noise.Cell(twig, 1)) with { Y = 0.06f + 0.3f * Noise.Cell(twig, 2) };
            // 1.5 is just short of a quarter turn, so a twig lies nearly along the rim.
            var half = Plan.Around(angle + 1.5f, 0.68f) with { Y = 0.2f * (Noise.Cell(twig, 3) - 0.5f) };
            model.Tube([middle - half, middle + half], [0.09f, 0.05f], 4, [twigs[Noise.Cell(twig, 4)]]);
        }

        return model;
    }

    // An open chest lined with straw, on a cloth with a flag at each corner that shows how near one must come.
    static Sculpture Chest()
    {
        var model = new Sculpture();
        // The hinge is the upper back edge of the trunk: its top is at 0.31 + 0.31 = 0.62, its
        // back at -0.42. The lid's underside, 0.74 - 0.12, lies at the same height before it is
        // turned.
        var lid = Shaping.About(new(0, 0.62f, -0.42f), Shaping.Turn(-1.9f));
        Trunk(model, 0.31f, 0.31f);
        model.Placed(lid, () => Trunk(model, 0.74f, 0.12f));
        model.Box(new(0, 0.62f, 0), new(0.6f, 0.05f, 0.34f), 0xe0c060, top: 0.8f);
        model.Box(new(0, 0.48f, 0.43f), new(0.1f, 0.11f, 0.03f), Camp.Amber.Glossy);

        // Round takes the distance to the corners, so the side of 4 becomes 2.83, half the
        // diagonal.
        var corners = Outlines.Round(Vector3.Zero, HomeSize / MathF.Sqrt(2), 4, MathF.PI / 4);
        model.Slab(corners.Raised(0.07f), corners, Camp.Red, _ => Camp.Red);
        // It lies 0.01 above the red cloth, so the two do not flicker through each other; a red
        // hem of 0.24 stays visible.
        model.Slab([.. corners.Select(corner => (corner * 0.88f) with { Y = 0.08f })], null, 0xe6d3a0, _ => default);
        model.AsOneThing();
        (float, float)[] flag = [(0, 0), (0.6f, 0.15f), (0, 0.38f)];
        foreach (var corner in corners)
        {
            var mark = new Sculpture();
            mark.Pole(corner, corner with { Y = 1.5f }, 0.035f, Camp.DarkWood);
            mark.Plate(corner with { Y = 1.1f }, Vector3.UnitX, Vector3.UnitY, 0.02f, flag, Camp.Amber, Camp.Red);
            model.Faces.AddRange(mark.AsOneThing().Faces);
        }

        return model;
    }

    static void Trunk(Sculpture model, float middle, float halfHeight)
    {
        model.Box(new(0, middle, 0), new(0.68f, halfHeight, 0.42f), 0x8a5430);
        // The bands stand out from the box by 0.015, since flush faces would flicker.
        model.BothSides(() => model.Box(new(0.46f, middle, 0), new(0.06f, halfHeight + 0.015f, 0.435f), Camp.Amber.Glossy));
    }
}
