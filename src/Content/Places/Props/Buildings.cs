/*
 * Sculpts a lookout tree, a tower, a gateway and a cabin, each as a new Sculpture that stands at
 * height 0. Details are set on the bodies by fixed offsets, so a changed wall or trunk needs its
 * windows, rungs and beams moved too. Parts given inside BothSides appear again mirrored in x.
 * Lookout adds the platform to the tree.
 */
namespace Zelko.Content;

/// <summary>The landmarks that people built.</summary>
public static class Buildings
{
    static readonly Paint Snow = 0xe4ecf4;

    /// <summary>A giant tree with a lookout round its trunk and a ladder on its +z side.</summary>
    public static Sculpture WatchTree()
    {
        Paint[] bark = [0x6e4c34, 0x7e5a3c, 0x8c6644, 0x7e5a3c];
        var model = Trees.Crown(
            300,
            new(0x2f6a3a, 0x9ccc50),
            (new(0, 11.2f, 0), 3.3f), (new(3.6f, 9.9f, 0.8f), 2.4f), (new(-3.3f, 10, -1.2f), 2.5f),
            (new(0.3f, 10, 3), 2.3f), (new(0.8f, 12.8f, -0.8f), 2));
        // Both ends stay open because neither shows: the foot is under the ground and the top
        // among the leaves.
        model.Tube([new(0, -0.6f, 0), new(0, 1.2f, 0), new(0.2f, 4, 0), new(0, 10, 0)], [2.1f, 1.35f, 1.05f, 0.5f], 8, bark, caps: false);
        model.Horn(new(0.2f, 6.5f, 0), new(2.8f, 7.8f, 0.6f), new(4, 9.6f, 0.8f), 0.5f, bark[0], bark[2]);
        model.Horn(new(0, 6.8f, 0), new(-2.5f, 8, -0.9f), new(-3.6f, 9.8f, -1.3f), 0.46f, bark[0], bark[2]);
        foreach (var outward in Outlines.Round(Vector3.Zero, 1, 6, 0.1f))
            model.Cone(outward * 0.7f + Vector3.UnitY * 1.1f, outward * 2.9f - Vector3.UnitY * 0.4f, 0.55f, bark[1], 5);

        Lookout(model, new(0.2f, 5, 0));
        // Nine rungs from 0.6 to 4.6, ending below the platform at 5. They move in by 0.13 per
        // unit of height to follow the narrowing trunk.
        for (float height = 0.6f; height < 5; height += 0.5f)
            model.Box(new(0.1f, height, 1.72f - height * 0.13f), new(0.42f, 0.05f, 0.06f), Camp.Wood * 1.1f);
        return model;
    }

    /// <summary>A round tower with lit windows, an open gallery under a pointed roof, and a flag.</summary>
    public static Sculpture Tower(Paint stone, Paint roof)
    {
        var model = new Sculpture();
        (float, float)[] wall = [(2.5f, -1), (2.2f, 1), (1.8f, 6.4f), (2.25f, 6.6f), (2.3f, 7.6f), (0, 7.6f)];
        // The steps are radius and height; the last one goes in to radius 0 at 7.6 and so makes
        // the gallery's floor.
        model.Lathe(Vector3.Zero, wall, 8, [stone * 0.85f, stone, stone * 0.75f, stone * 1.05f]);
        model.Lathe(Vector3.Zero, [(0, 9.6f), (2.9f, 9.5f), (1.1f, 11), (0, 12.6f)], 8, [roof * 0.5f, roof, roof * 1.12f]);
        foreach (var outward in Outlines.Round(Vector3.Zero, 1, 8))
        {
            // Turns a box's +z side outward: for a direction along +x the angle is a quarter turn.
            var turn = Shaping.Turn(0, MathF.Atan2(outward.X, outward.Z));
            model.Box((outward * 1.9f) with { Y = 7.95f }, new(0.42f, 0.38f, 0.22f), stone * 1.08f, turn);
            model.Box((outward * 1.75f) with { Y = 4.8f }, new(0.2f, 0.42f, 0.08f), Camp.Lamplight, turn);
        }

        // The posts end at 9.7, just inside the roof, whose underside lies near 9.5.
        foreach (var post in Outlines.Round(Vector3.UnitY * 7.6f, 1.6f, 4, 0.4f))
            model.Pole(post, post with { Y = 9.7f }, 0.11f, Camp.DarkWood);
        model.Box(new(0, 0.9f, 2.05f), new(0.55f, 1.1f, 0.18f), Camp.DarkWood);
        model.Pole(new(0, 12.2f, 0), new(0, 14.6f, 0), 0.06f, Camp.DarkWood);
        // The weight is 0 at the pole and 0.95 at the flag's tip, so the cloth stays fastened.
        model.Swaying(point => point.X / 2, () =>
            model.Plate(new(0, 13.4f, 0), Vector3.UnitX, Vector3.UnitY, 0.03f, [(0, 0), (1.9f, 0.35f), (0, 1.1f)], Camp.Amber, Camp.Red));
        return model;
    }

    /// <summary>Two piers of stone with lanterns on their -z side, under a beam with banners.</summary>
    public static Sculpture Gateway(Paint stone)
    {
        const float PierX = 5.4f;

        var model = new Sculpture();
        model.BothSides(() =>
        {
            // Blocks are 1.2 high and set 1.2 apart, so they touch; the lowest is half in the
            // ground.
            for (int course = 0; course < 6; course++)
            {
                float half = 1.35f - course * 0.05f;
                var turn = Shaping.Turn(0, Noise.Vary(course, 8, 0.1f) - 1);
                model.Box(new(PierX, course * 1.2f, 0), new(half, 0.6f, half), stone * Noise.Vary(course, 4, 0.1f), turn);
            }

            model.Box(new(PierX, 6.85f, 0), new(1.5f, 0.28f, 1.5f), stone * 0.8f);
            model.Box(new(PierX, 7.25f, 0), new(1.45f, 0.14f, 1.45f), Snow, top: 0.8f);
            model.Box(new(PierX, 3.4f, -1.5f), new(0.22f, 0.3f, 0.22f), Camp.Lamplight);
            model.Box(new(PierX, 3.8f, -1.45f), new(0.32f, 0.1f, 0.34f), Camp.Iron, top: 0.5f);
        });
        // The beam reaches to x 4.4 and the top course begins at 5.4 - 1.1 = 4.3, so its ends are
        // held in the stone.
        model.Box(new(0, 6.1f, 0), new(PierX - 1, 0.28f, 0.3f), Camp.DarkWood);
        model.Box(new(0, 6.44f, 0), new(PierX - 1, 0.07f, 0.34f), Snow);
        for (int banner = -1; banner <= 1; banner++)
            model.Banner(new(banner * 2.4f, 5.85f, 0), Vector3.UnitX * 0.7f);
        return model;
    }

    /// <summary>A log cabin under snow, with its door toward +z.</summary>
    public static Sculpture Cabin()
    {
        Paint logs = 0x8a5c38;
        var model = new Sculpture();
        for (int course = 0; course < 10; course++)
        {
            // Full width up to course 5; from course 6 it shrinks from 2.04 by 0.6 a course to
            // 0.24, which makes the gable.
            float halfWidth = MathF.Min(2.4f, (9.4f - course) * 0.6f);
            model.Box(new(0, 0.1f + course * 0.44f, 0), new(halfWidth, 0.22f, 1.9f), logs * (course % 2 == 0 ? 1 : 0.86f));
        }

        model.BothSides(() =>
        {
            // The slope matches the gable: a course rises 0.44 and draws in 0.6, a ratio of 0.73,
            // which is also the tangent of 0.63.
            var pitch = Shaping.Turn(0, 0, -0.63f);
            model.Box(new(1.45f, 3.4f, 0), new(1.85f, 0.1f, 2.35f), Camp.DarkWood, pitch);
            model.Box(new(1.5f, 3.66f, 0), new(1.9f, 0.13f, 2.4f), Snow, pitch);
            model.Box(new(1.5f, 1.5f, 1.9f), new(0.5f, 0.48f, 0.04f), Camp.DarkWood);
            // Smaller than the frame and 0.02 farther out, so the frame shows round it.
            model.Box(new(1.5f, 1.5f, 1.92f), new(0.4f, 0.38f, 0.04f), Camp.Lamplight);
        });
        model.Box(new(0, 1, 1.94f), new(0.5f, 1, 0.05f), 0x4a2e1e);
        model.Box(new(1.5f, 4.1f, -0.8f), new(0.4f, 1.1f, 0.4f), 0x7a7c84);
        model.Box(new(1.5f, 5.25f, -0.8f), new(0.45f, 0.1f, 0.45f), Snow);
        return model;
    }

    static void Lookout(Sculpture model, Vector3 center)
    {
        const float Radius = 2.5f;
        var rail = Vector3.UnitY;

        // Half a step of turn puts an edge, not a corner, over the ladder at +z.
        var corners = Outlines.Round(center, Radius, 8, MathF.PI / 8);
        model.Slab(corners, corners.Raised(-0.25f), Camp.Wood, _ => Camp.Wood * 0.85f);
        model.Fan(corners.Raised(-0.25f), center - Vector3.UnitY, _ => Camp.DarkWood);
        for (int i = 0; i < corners.Length; i++)
        {
            var (corner, next) = (corners[i], corners[(i + 1) % corners.Length]);
            model.Pole(corner, corner + rail * 1.15f, 0.08f, Camp.Wood);
            model.Pole(corner + rail, next + rail, 0.06f, Camp.Wood * 1.1f);
            // Alternate edges get a banner, four in all; 1.05 takes it past the edge so that it
            // hangs clear of the rail.
            if (i % 2 == 0)
                model.Banner(Vector3.Lerp(center, (corner + next) / 2, 1.05f) + rail, (next - corner).Unit() * 0.55f);
        }
    }
}
