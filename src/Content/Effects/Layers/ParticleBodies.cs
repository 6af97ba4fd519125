/*
 * Builds the meshes that particles are drawn with and wraps each in a BodyForm that callers share.
 * All of it happens when the class is first used: the fields are filled from top to bottom, and
 * Shape runs its builder at once. White, RoundBall and SmallBall must therefore stay above the
 * forms that read them. The simple bodies come from Spindle, the round ones from RoughBall and
 * Cloudlet, the painted ones and the signs from builders in Missiles and EffectSigns.
 */
namespace Zelko.Content.EffectLayers;

/// <summary>The small faceted bodies of effects: of radius 1, the long ones along z, white unless they are painted things.</summary>
static class ParticleBodies
{
    /// <summary>
    /// Goes with SmallBall in each StandIns list, ahead of the larger figure that goes with
    /// RoundBall.
    /// </summary>
    const float StandInPixels = 13;
    const float PixelsForDetail = 42;

    static readonly Paint White = 0xffffff;
    static readonly Mesh RoundBall = Shape(ball => RoughBall(ball, Primitives.Icosahedron(), unevenness: 0.08f));
    /// <summary>
    /// Four sides with the waist in the middle make a rough octahedron: 8 triangles where the
    /// icosahedron of RoundBall has 20.
    /// </summary>
    static readonly Mesh SmallBall = Spindle(4, radius: 0.92f, tail: -0.92f, waist: 0, head: 0.92f);

    public static readonly BodyForm Stone = new(Spindle(5, radius: 0.9f, tail: -0.7f, waist: 0.05f, head: 0.75f, unevenness: 0.22f));
    public static readonly BodyForm Shard = new(Spindle(3, radius: 0.3f, tail: -0.5f, waist: -0.12f, head: 1, unevenness: 0.12f));
    public static readonly BodyForm Drop = new(Spindle(4, radius: 0.46f, tail: -1.3f, waist: 0.22f, head: 0.62f));
    public static readonly BodyForm Spike = new(Spindle(4, radius: 0.24f, tail: -0.05f, waist: 0.12f, head: 1, unevenness: 0.1f));
    public static readonly BodyForm Gem = new(Spindle(6, radius: 0.62f, tail: -0.95f, waist: 0.3f, head: 0.62f));

    /// <summary>
    /// The bend moves only the head's tip, 0.22 along x, so the tongue leans while its tail stays
    /// on the axis.
    /// </summary>
    public static readonly BodyForm Tongue =
        new(Spindle(4, radius: 0.5f, tail: -0.45f, waist: 0.05f, head: 1.25f, unevenness: 0.12f, bend: 0.22f)) { Cooling = 0.7f };

    public static readonly BodyForm Ball = new(RoundBall) { IsSmoke = true, StandIns = [(StandInPixels, SmallBall)] };

    public static readonly BodyForm Puff = new(Shape(Cloudlet))
    {
        IsSmoke = true,
        Cooling = 0.7f,
        StandIns = [(StandInPixels, SmallBall), (PixelsForDetail, RoundBall)],
    };

    /// <summary>A ball of fire, round enough to fill a good part of the picture.</summary>
    public static readonly BodyForm Billow = new(Shape(ball => RoughBall(ball, Primitives.Ball(), unevenness: 0.05f)))
    {
        IsSmoke = true,
        Cooling = 3,
        StandIns = [(StandInPixels, SmallBall), (PixelsForDetail, RoundBall)],
    };

    /// <summary>
    /// Two halves share the midrib from z -0.5 to 0.6, and their outer corners are raised by 0.1
    /// into a shallow fold. The second half lists the midrib first, so that both face the same way.
    /// </summary>
    public static readonly BodyForm Leaf = new(Shape(leaf => leaf.TwoSided(() =>
    {
        leaf.Triangle(new(0, 0, -0.5f), new(0.26f, 0.1f, 0.05f), new Vector3(0, 0, 0.6f), White);
        leaf.Triangle(new(0, 0, -0.5f), new(0, 0, 0.6f), new Vector3(-0.26f, 0.1f, 0.05f), White * 0.82f);
    })));

    public static readonly BodyForm Casing = Painted(Missiles.Casing);
    public static readonly BodyForm Bolt = Painted(Missiles.Bolt);
    public static readonly BodyForm Rocket = Painted(Missiles.Rocket);
    public static readonly BodyForm Rock = Painted(Missiles.Rock);
    /// <summary>
    /// Painted sets nothing but IsPainted, so the bird, which also flaps, is put together by hand.
    /// </summary>
    public static readonly BodyForm Bird = new(Shape(Missiles.Bird)) { IsPainted = true, Flap = 0.55f };

    public static readonly BodyForm StarSign = new(Shape(EffectSigns.Star));
    public static readonly BodyForm PlusSign = new(Shape(EffectSigns.Plus));
    public static readonly BodyForm ChevronSign = new(Shape(EffectSigns.Chevron));
    public static readonly BodyForm SwordSign = new(Shape(EffectSigns.Sword));
    public static readonly BodyForm CrestSign = new(Shape(EffectSigns.Crest));
    public static readonly BodyForm AlarmSign = new(Shape(EffectSigns.ExclamationMark));

    /// <summary>
    /// Each call makes a new mesh, so keep the result where it is needed more than once, as the
    /// fields above do.
    /// </summary>
    public static Mesh Shape(Action<Sculpture> build)
    {
        var sculpture = new Sculpture();
        build(sculpture);
        return sculpture.ToMesh();
    }

    static BodyForm Painted(Action<Sculpture> build) => new(Shape(build)) { IsPainted = true };

    /// <summary>Two pyramids on one waist.</summary>
    static Mesh Spindle(int sides, float radius, float tail, float waist, float head, float unevenness = 0.05f, float bend = 0)
    {
        var body = new Sculpture();
        // The loop also asks for Corner(sides), which must meet Corner(0). The remainder gives
        // both the same hash, so the ring closes.
        Vector3 Corner(int side)
        {
            var (sine, cosine) = MathF.SinCos(side * MathF.Tau / sides);
            // With a hash from 0 to 1 the factor is 1 ± unevenness: Stone, of radius 0.9 and
            // unevenness 0.22, reaches from 0.702 to 1.098.
            float reach = radius * (1 + unevenness * (Shaping.Hash(side % sides, radius) * 2 - 1));
            return new(cosine * reach, sine * reach, waist + unevenness * 0.3f * (Shaping.Hash(radius, side % sides) - 0.5f));
        }

        for (int side = 0; side < sides; side++)
        {
            // The tail takes the two corners in the opposite order from the head, which keeps the
            // faces of both pyramids turned outward.
            body.Triangle(new(0, 0, tail), Corner(side + 1), Corner(side), White);
            body.Triangle(new(bend, 0, head), Corner(side), Corner(side + 1), White);
        }
        return body.ToMesh();
    }

    static void RoughBall(Sculpture body, IEnumerable<Vector3> corners, float unevenness)
    {
        // The shift depends on the corner's position alone, so faces that share a corner move it
        // alike and no gap opens between them.
        Vector3 Moved(Vector3 corner) => corner * (1 + unevenness * (Shaping.Hash(corner) * 2 - 1));

        // The corners come three to a face; a count that is no multiple of three would fail on the
        // last chunk.
        foreach (var face in corners.Chunk(3))
            body.Triangle(Moved(face[0]), Moved(face[1]), Moved(face[2]), White);
    }

    /// <summary>Melted balls, as clouds and tree crowns are. Half-round normals keep it from looking hard.</summary>
    static void Cloudlet(Sculpture body)
    {
        // X, Y and Z are a ball's middle and W its radius.
        Vector4[] balls =
        [
            new(-0.3f, -0.05f, 0.05f, 0.66f), new(0.4f, 0.12f, -0.1f, 0.56f),
            new(0, -0.18f, 0.42f, 0.48f), new(0.05f, 0.38f, 0.22f, 0.42f),
        ];
        // The melted lump is only an intermediate: its faces are read back and written to the body
        // with new paint and normals.
        var lump = new Sculpture();
        lump.Add(new Piece(balls.Select(MeltingBall)) { Symmetric = false, Triangles = 38, Cell = 0.13f });
        foreach (var face in lump.Faces)
        {
            // The face's own normal is mixed with the direction from the origin to corner C, and
            // the sum is brought back to length 1.
            var normal = face.Normal * 0.42f + face.C.Position.Unit() * 0.58f;
            body.Triangle(face.A, face.B, face.C, (White * 0.98f).Speckled(face.C.Position, 0.04f), normal.Unit());
        }
    }

    static Chain MeltingBall(Vector4 ball)
    {
        Ring At(float offset) => Ring.Oval(ball.X, ball.Y, ball.Z + offset, ball.W, ball.W);
        return new([At(-0.01f), At(0.01f)]) { Blend = 0.1f };
    }
}
