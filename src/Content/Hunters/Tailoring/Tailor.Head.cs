using static Zelko.Content.HunterRig;

namespace Zelko.Content;

/// <summary>What tells one face from another. Sizes are factors on an average face.</summary>
/// <param name="Frown">How steeply the brows fall toward the nose.</param>
/// <param name="Smile">How far the corners of the mouth are drawn up.</param>
sealed record Features(
    Paint Skin, Paint Hair, Paint Iris, float Jaw = 1, float Nose = 1, float Brows = 1, float Frown = 0.5f, float Smile = 0.3f)
{
    /// <summary>Full lips of this paint, and long lashes with them.</summary>
    public Paint? Lips { get; init; }
}

// Faces, hair and hats. They are described at life size: the eyes 1.70 high, the crown 1.82.
sealed partial class Tailor
{
    public const float EyeHeight = 1.7f;

    /// <summary>A head larger than life keeps its face readable from afar.</summary>
    const float HeadSize = 1.17f;

    static readonly Paint Lashes = 0x1e1412;

    public void OnHead(Action build) => Model.Placed(
        Matrix4x4.CreateScale(HeadSize, new Vector3(0, 1.6f, 0)) * Matrix4x4.CreateTranslation(0, -0.012f, 0), () =>
            On(Head, _ => build()));

    public void Throat(Paint paint)
    {
        float radius = 0.052f * float.Lerp(1, physique.Arms, 0.8f);
        On(Neck, model => model.Tube([new(0, 1.48f, -0.012f), new(0, 1.64f, 0)], [radius * 1.08f, radius], RoundSides, [paint * 0.88f]));
    }

    public void Face(Features face, params Panel[] panels)
    {
        var (jaw, nose) = (face.Jaw, face.Nose);
        Chain[] chains =
        [
            new([Oval(0, 1.69f - 0.062f * jaw, 0.026f, 0.068f * jaw, 0.072f, Head), Oval(0, 1.69f, 0.012f, 0.088f, 0.098f, Head),
                Oval(0, 1.75f, 0.006f, 0.086f, 0.098f, Head)]) { Boxiness = 0.3f, Cap = 0.7f },
            new([Oval(0, 1.6f, 0.042f + 0.028f * jaw, 0.034f * jaw * jaw, 0.025f * jaw, Head)])
                { Blend = 0.025f, Boxiness = 0.4f, Detail = 2 },
            new([Oval(0, 1.698f, 0.104f, 0.007f, 0.008f, Head),
                Oval(0, 1.664f, 0.108f + 0.012f * nose, 0.015f * nose, 0.013f * nose, Head)])
            {
                Blend = 0.01f,
                Detail = 8,
            },
            new([Oval(0.092f, 1.695f, 0, 0.011f, 0.018f, Head), Oval(0.088f, 1.668f, 0.004f, 0.009f, 0.012f, Head)])
                { Blend = 0.008f, Detail = 3 },
        ];
        Throat(face.Skin);
        int first = Model.Faces.Count;
        Cloth(face.Skin * 1.06f, 460, 0.007f, chains, panels);
        Soften(first, face.Lips == null ? 0.45f : 0.75f);
        Eyes(face);
        Model.BothSides(() => Mouth(face));
    }

    public void Eyes(Features face) => Model.BothSides(() => Eye(face));

    /// <summary>Hair that covers the skull from the brow to a height at the nape, with further locks melted on.</summary>
    public void Hair(Paint paint, float nape = 1.64f, params Ring[][] locks)
    {
        Chain cap = new([Oval(0, nape + 0.03f, -0.045f, 0.07f, 0.056f, Head), Oval(0, 1.725f, -0.018f, 0.097f, 0.094f, Head),
            Oval(0, 1.775f, 0.006f, 0.095f, 0.108f, Head)]) { Boxiness = 0.25f, Cap = 0.62f };
        Chain hairline = new([Oval(0, 1.66f, 0.11f, 0.074f, 0.06f, Head), Oval(0, 1.735f, 0.11f, 0.074f, 0.06f, Head)])
        {
            Hollow = true,
            Blend = 0.006f,
            Cap = 0.35f,
        };
        Cloth(paint, 180 + 70 * locks.Length, 0.009f, [cap, hairline, .. locks.Select(rings => new Chain(rings) { Blend = 0.015f })]);
    }

    /// <summary>A beard round the jaw that hangs so far below the chin.</summary>
    public void Beard(Paint paint, float length)
    {
        Chain jaw = new([Oval(0.08f, 1.67f, 0.025f, 0.012f, 0.018f, Head), Oval(0.066f, 1.612f, 0.05f, 0.022f, 0.032f, Head),
            Oval(0.015f, 1.585f, 0.082f, 0.03f, 0.028f, Head)]);
        Chain tip = new([Oval(0, 1.58f, 0.066f, 0.056f, 0.046f, Head), Oval(0, 1.57f - length, 0.1f, 0.022f, 0.018f, Head)])
        {
            Blend = 0.02f,
            Cap = 0.5f,
        };
        Cloth(paint, 150, 0.009f, [jaw, tip]);
    }

    public void Moustache(Paint paint, float width, float droop) => Model.BothSides(() =>
    {
        var root = Front(0.002f, 1.642f);
        var tip = root + new Vector3(width, -droop, -0.012f);
        Model.Tube([root, root + new Vector3(width * 0.5f, -0.003f, 0), tip], [0.008f, 0.011f, 0.003f], 5, [paint]);
    });

    /// <summary>A hat or helmet turned about the skull, its heights counted from the brow. Its sides curl up by so much.</summary>
    public void Hat((float Radius, float Height)[] profile, Paint[] paints, float curl = 0, float tilt = 0.1f) => Model.Lathe(
        new(0, 1.755f, 0),
        profile,
        14,
        paints,
        point => new(point.X * 0.95f, point.Y + curl * MathF.Max(0, point.X * point.X - 0.012f) + tilt * point.Z, point.Z * 1.1f));

    /// <summary>A comb over the crown, from the brow to the nape, that stands so high above a helmet.</summary>
    public void Crest(Paint heart, Paint rim, float height)
    {
        (float, float)[] outline = [(0, -0.02f), (0.1f, 0.03f), (0.11f, 0.08f + height * 0.6f), (0.01f, 0.11f + height),
            (-0.09f - height * 0.3f, 0.08f + height * 0.7f), (-0.12f - height * 0.7f, 0.01f), (-0.11f, -0.04f)];
        Model.Plate(new(0, 1.755f, 0), Vector3.UnitZ, Vector3.UnitY, 0.022f, outline, heart, rim, 0.85f);
    }

    /// <summary>A flap that hangs from a helmet round the ears and the nape.</summary>
    public void NeckGuard(Paint paint, Paint hem, float length)
    {
        const int Columns = 9;
        float[] rows = [0, 0.82f, 1];

        Corner At(int column, int row)
        {
            var (sine, cosine) = MathF.SinCos(float.Lerp(1.3f, MathF.Tau - 1.3f, column / (Columns - 1f)));
            float radius = 0.112f + 0.022f * rows[row];
            return new(new(radius * sine, 1.75f - length * rows[row], radius * 1.08f * cosine), Head);
        }

        Model.Sheet(Columns, rows.Length, At, (_, row) => row == 0 ? paint : hem);
    }

    /// <summary>A plait that is drawn toward a bend on its way, and tied near its end.</summary>
    public void Braid(Paint hair, Vector3 root, Vector3 bend, Vector3 end, Paint ribbon)
    {
        const int Knots = 6;

        for (int knot = 0; knot < Knots; knot++)
        {
            var center = Shaping.Arc(root, bend, end, knot / (float)Knots) + Vector3.UnitX * (knot % 2 - 0.5f) * 0.012f;
            Model.Ball(center, 0.032f - 0.002f * knot, hair * (1 + knot % 2 * 0.25f), 6);
        }

        Model.Ball(end, 0.018f, ribbon, 6);
        Model.Shard(end, end - Vector3.UnitY * 0.08f, 0.02f, hair);
    }

    /// <summary>A lock of hair through points given as x, y, z and radius.</summary>
    public static Ring[] Lock(params (float X, float Y, float Z, float Radius)[] points) =>
        [.. points.Select(point => Oval(point.X, point.Y, point.Z, point.Radius, point.Radius, Head))];

    // Lights the faces from one on more like a ball, all but the nose: full facets would make a face look haggard.
    void Soften(int first, float share)
    {
        const float NoseRoot = 0.114f;

        for (int index = first; index < Model.Faces.Count; index++)
        {
            var face = Model.Faces[index];
            var round = ((face.Center - new Vector3(0, 1.67f, 0.01f)) * new Vector3(1, 0.5f, 1)).Unit();
            if (face.Center.Z < NoseRoot)
                Model.Faces[index] = face with { Normal = Vector3.Lerp(face.Normal, round, share).Unit() };
        }
    }

    void Eye(Features face)
    {
        const float X = 0.04f;
        const float Y = EyeHeight;

        float lash = face.Lips == null ? 0.003f : 0.0055f;
        var (inner, thick) = (Y + 0.024f - 0.009f * face.Frown, 0.008f * face.Brows);
        Mark(0xf6f1e6, (X - 0.018f, Y - 0.003f), (X - 0.01f, Y + 0.009f), (X + 0.012f, Y + 0.01f),
            (X + 0.019f, Y), (X + 0.004f, Y - 0.009f));
        Mark(face.Iris, Oval(X - 0.001f, Y + 0.001f, 0.0088f));
        Mark(Lashes, Oval(X - 0.001f, Y + 0.001f, 0.0045f));
        Mark(Lashes, (X - 0.017f, Y + 0.005f), (X - 0.009f, Y + 0.008f + lash),
            (X + 0.017f + lash * 1.5f, Y + 0.008f + lash), (X + 0.018f, Y + 0.006f));
        Mark(face.Hair * 0.9f, (X - 0.024f, inner - 0.002f), (X - 0.023f, inner + thick),
            (X + 0.012f, Y + 0.026f + thick), (X + 0.027f, Y + 0.023f));

        static (float, float)[] Oval(float x, float y, float radius) =>
            [.. Sculpture.Circle(new(x, y, 0), Vector3.UnitX * radius, Vector3.UnitY * radius, 6).Select(point => (point.X, point.Y))];
    }

    void Mouth(Features face)
    {
        const float Y = 1.624f;

        float corner = Y + 0.008f * face.Smile;
        if (face.Lips is { } lips)
            Mark(lips, (0, Y - 0.01f), (0.012f, Y - 0.008f), (0.023f, corner), (0.007f, Y + 0.007f), (0, Y + 0.005f));
        Mark(face.Skin.Mix(0x40140e, 0.7f), (0, Y - 0.0025f), (0.013f, Y - 0.002f), (0.026f, corner + 0.001f), (0, Y + 0.001f));
    }
}
