/*
 * Writes the shapes of flying things into a sculpture that the caller supplies, with the nose
 * toward +z. Most builders take just the sculpture, so ParticleBodies and ProjectileTemplates can
 * pass them on as they are; those that also want a paint are wrapped in a lambda there. At gives
 * points on the axis, and Fins sets plates around it for the bolt and the rocket.
 */
namespace Zelko.Content;

/// <summary>The painted things that fly, about two units long along z.</summary>
static class Missiles
{
    static readonly Paint Red = 0xd8452e;
    static readonly Paint Steel = 0x5a616c;
    static readonly Paint Yellow = 0xffd23e;
    static readonly Paint Orange = 0xff8c1e;
    static readonly Paint Scarlet = 0xe2421c;

    public static void Casing(Sculpture casing) => casing.Tube([At(-1), At(1)], [0.42f, 0.42f], 5, [0xd9a83a, 0xf0c860]);

    public static void Bolt(Sculpture bolt)
    {
        // The shaft has no caps. Its front end at 0.38 lies inside the cone, which begins at 0.36.
        bolt.Tube([At(-0.55f), At(0.38f)], [0.02f, 0.02f], 4, [0xb98a50, 0xd9b070], caps: false);
        bolt.Cone(At(0.36f), At(0.58f), 0.055f, 0xc8d0d8);
        Fins(bolt, 3, At(-0.55f), 0.006f, [(0, 0.01f), (0.24f, 0.01f), (0.16f, 0.1f), (-0.05f, 0.12f)], Red);
    }

    /// <summary>
    /// This overload fits Action&lt;Sculpture&gt;, so the plain name Rocket can be passed as a
    /// builder.
    /// </summary>
    public static void Rocket(Sculpture rocket) => Rocket(rocket, Red);

    public static void Rocket(Sculpture rocket, Paint nose)
    {
        // The three tubes meet at z -0.2 and 0.35. Each joint is written in two of them, so move
        // both ends together or a gap opens.
        rocket.Tube([At(-0.95f), At(-0.7f), At(-0.2f)], [0.17f, 0.24f, 0.24f], 7, [Steel, Steel, Steel * 1.3f]);
        rocket.Tube([At(-0.2f), At(0.35f)], [0.25f, 0.25f], 7, [0xf0e2c0, 0xf0e2c0], caps: false);
        rocket.Tube([At(0.35f), At(0.62f), At(1)], [0.25f, 0.2f, 0.002f], 7, [nose, nose, nose * 1.15f], caps: false);
        Fins(rocket, 4, At(-0.95f), 0.03f, [(-0.12f, 0.2f), (0.42f, 0.2f), (0.05f, 0.58f), (-0.22f, 0.58f)], nose);
    }

    /// <summary>A bird of fire with swept wings and a forked tail.</summary>
    public static void Bird(Sculpture bird)
    {
        Vector3[] spine = [At(-0.6f), new(0, 0.02f, 0), new(0, 0.06f, 0.45f), new(0, 0.1f, 0.72f)];
        bird.Tube(spine, [0.06f, 0.2f, 0.15f, 0.12f], 6, [Scarlet, Orange, Orange, Yellow]);
        bird.Cone(new(0, 0.09f, 0.72f), new(0, 0.02f, 1.02f), 0.09f, 0xfff4c4);

        // These corners belong to more than one triangle or shape the wing's outline. They are
        // given for the side of positive x only; BothSides supplies the other.
        Vector3 shoulder = new(0.12f, 0.04f, 0.36f), hip = new(0.12f, 0.02f, -0.12f);
        Vector3 wrist = new(0.62f, 0.3f, 0.22f), elbow = new(0.6f, 0.2f, -0.26f), tip = new(1.22f, 0.46f, -0.28f);
        bird.BothSides(() => bird.TwoSided(() =>
        {
            bird.Triangle(shoulder, hip, wrist, Orange);
            bird.Triangle(wrist, hip, elbow, Scarlet);
            bird.Triangle(wrist, elbow, tip, Yellow);
            bird.Triangle(elbow, new(0.9f, 0.26f, -0.62f), tip, Orange);
            bird.Triangle(new(0.3f, 0.06f, -0.2f), new(0.46f, 0.1f, -0.58f), elbow, Yellow);
            bird.Triangle(new(0.03f, 0, -0.5f), new(0.34f, 0.06f, -1.12f), new Vector3(0.06f, 0.02f, -0.9f), Yellow);
        }));
    }

    /// <summary>A glowing core among dark thorns.</summary>
    public static void Orb(Sculpture orb, Paint core)
    {
        var corners = Primitives.Icosahedron();
        // The speckle is seeded with the sum of the face's corners, so each face gets one shade of
        // its own.
        foreach (var face in corners.Chunk(3))
            orb.Triangle(face[0] * 0.6f, face[1] * 0.6f, face[2] * 0.6f, core.Speckled(face[0] + face[1] + face[2], 0.3f).Glowing);
        // An icosahedron's 12 corners each occur in five faces. Without Distinct there would be
        // five thorns on the same spot.
        foreach (var corner in corners.Distinct())
            orb.Cone(corner * 0.5f, corner * 0.9f, 0.14f, Steel);
    }

    public static void Rock(Sculpture rock)
    {
        // The rings lie half a length before and behind z, the front one at 0.85 of the size: the
        // first block runs from z -0.375 to 0.375 and narrows from 0.62 to 0.527.
        static Chain Block(float x, float y, float z, float width, float height, float length) =>
            new([Ring.Oval(x, y, z - length / 2, width, height), Ring.Oval(x, y, z + length / 2, width * 0.85f, height * 0.85f)])
            {
                Boxiness = 0.85f,
            };

        Chain[] blocks =
        [
            Block(-0.1f, 0, 0, 0.62f, 0.55f, 0.75f),
            Block(0.38f, 0.18f, 0.12f, 0.42f, 0.4f, 0.5f),
            Block(-0.15f, 0.38f, -0.1f, 0.4f, 0.34f, 0.45f),
        ];
        // The paler paint's share follows the facet's upward slant: 0.1 facing down, 0.5 upright,
        // 0.9 facing up.
        rock.Add(new Piece(blocks)
        {
            Symmetric = false,
            Triangles = 56,
            Cell = 0.13f,
            Painter = facet => Paint.Matte(0x8a7a68).Mix(0xc9b898, 0.5f + 0.4f * facet.Normal.Y).Speckled(facet.Center),
        });
    }

    static Vector3 At(float z) => new(0, 0, z);

    /// <summary>
    /// An outline's pairs are measured from the foot, first along z and then away from the axis.
    /// </summary>
    static void Fins(Sculpture body, int count, Vector3 foot, float thickness, (float, float)[] outline, Paint paint)
    {
        for (int fin = 0; fin < count; fin++)
        {
            // The half step turns the set: three fins stand at 60, 180 and 300 degrees, which puts
            // the second straight up and the others low at the sides.
            var (sine, cosine) = MathF.SinCos((fin + 0.5f) * MathF.Tau / count);
            body.Plate(foot, Vector3.UnitZ, new(sine, -cosine, 0), thickness, outline, paint, paint * 0.8f);
        }
    }
}
