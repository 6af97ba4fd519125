/*
 * Builds what is worn from the waist down. Cloth makes the soft pieces, trousers and boots, from
 * chains of rings, while belt, knee caps and skirts are hard shapes added to the model and bound
 * to joints. Places on a leg are given as a way that grows downward, with the knee at 1; LegAt
 * turns it into a point and LegGirth into a radius, so bands, boots and caps keep fitting when the
 * physique changes.
 */
using static Zelko.Content.HunterRig;

namespace Zelko.Content;

// The belt, the legs and the boots.
sealed partial class Tailor
{
    /// <summary>
    /// Belt, hung items and skirts all measure from here. The trousers' upper ring has its own
    /// 1.02, so a change here needs one there.
    /// </summary>
    const float BeltHeight = 1.025f;

    /// <summary>The radius of an average trouser leg along its way.</summary>
    static readonly (float Way, float Radius)[] LegGirths = [(0, 0.1f), (0.45f, 0.096f), (1, 0.072f), (1.35f, 0.072f), (1.9f, 0.048f)];

    public void Trousers(Paint paint, params Panel[] panels)
    {
        // The waist ring ignores the physique, so any upper part meets it; only the hip ring below
        // is scaled.
        Chain seat = new([Oval(0, 1.02f, 0, 0.145f, 0.118f, Pelvis), Oval(0, 0.92f, -0.008f, 0.172f * physique.Hips, 0.128f, Pelvis)])
        {
            Boxiness = 0.2f,
            Cap = 0.5f,
        };
        // A ring exactly at the knee, way 1, goes to the calf.
        Ring[] rings = [.. LegGirths.Select(girth => Round(LegAt(girth.Way), girth.Radius * physique.Legs, girth.Way < 1 ? Thigh : Calf))];
        Cloth(paint, 400, 0.018f, [seat, new(rings) { Blend = 0.04f, Sided = true, GrowsFrom = Pelvis }], panels);
    }

    /// <summary>Boots whose shafts begin at a way along the leg.</summary>
    public void Boots(Paint leather, Paint sole, float top = 1.35f, Paint? toeCap = null)
    {
        // Feet take on four fifths of the legs' deviation: Legs 0.86 gives 0.888.
        float size = float.Lerp(1, physique.Legs, 0.8f);
        // The shaft clears the trousers by 0.008, but never gets thinner than the ankle allows: an
        // average leg at 1.9 would give 0.056, so 0.062 wins.
        Ring Shaft(float way, int joint) => Round(LegAt(way), MathF.Max(LegGirth(way) + 0.008f, 0.062f * size), joint);
        Ring Instep(float z, float width, float height, int joint) =>
            new(new(0.12f, 0.035f, z * size), width * size, height, 0.035f, joint);

        // Both upper rings are bound to the calf and the third is fixed at 1.9, so top belongs
        // between 1 and 1.9.
        Chain shaft = new([Shaft(top, Calf), Shaft((top + 1.9f) / 2, Calf), Shaft(1.9f, Foot), Shaft(2.05f, Foot)])
            { Sided = true, Cap = 0.3f };
        Chain foot = new([Instep(-0.055f, 0.058f, 0.07f, Foot), Instep(0.04f, 0.064f, 0.085f, Foot), Instep(0.1f, 0.068f, 0.06f, Toe),
            Instep(0.155f, 0.06f, 0.052f, Toe)]) { Sided = true, Boxiness = 0.55f, Blend = 0.03f };
        Panel[] cap = toeCap is { } paint ? [new(paint, point => point.Z - 0.11f)] : [];
        Cloth(leather, 300, 0.013f, [shaft, foot], [.. cap, new(sole, point => 0.028f - point.Y)]);
    }

    /// <summary>A cuff or a greave round both legs, thicker than they are by so much at either end.</summary>
    public void LegBand(float from, float to, Paint paint, float thickness = 0.016f, float? endThickness = null) => OnBoth(
        (from + to) / 2 < 1 ? Thigh : Calf,
        _ => Sheathe(LegAt, LegGirth, (from, thickness), (to, endThickness ?? thickness), paint));

    /// <summary>
    /// The plate starts on the front of the knee and is bound to the calf, so it turns with the
    /// shin.
    /// </summary>
    public void KneeCaps(Paint plate, Paint rim) => OnBoth(Calf, model => model.Plate(
        LegAt(1) + Vector3.UnitZ * LegGirth(1),
        Vector3.UnitX,
        Vector3.UnitY,
        0.03f,
        [(0, -0.09f), (0.062f, -0.035f), (0.062f, 0.04f), (0, 0.08f), (-0.062f, 0.04f), (-0.062f, -0.035f)],
        plate,
        rim));

    public void Belt(Paint leather, Paint buckle) => On(Pelvis, model =>
    {
        (float, float)[] profile = [(0.14f, -0.036f), (0.172f, -0.034f), (0.164f, 0.034f), (0.1f, 0.04f)];
        model.Lathe(new(0, BeltHeight, 0), profile, 12, [leather], point => point with { Z = point.Z * 0.85f });
        model.Box(new(0, BeltHeight, 0.142f), new(0.036f, 0.03f, 0.01f), buckle.Glossy);
        // This reaches 0.003 further forward than the buckle, which leaves the metal showing as a
        // frame.
        model.Box(new(0, BeltHeight, 0.146f), new(0.018f, 0.014f, 0.009f), leather);
    });

    /// <summary>Hangs something on the belt, so many degrees round to the right. It is described from there, with z outward.</summary>
    public void OnBelt(float degrees, Action<Sculpture> build)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
        // The turn comes first and the shift second; the other way round, the shift would be
        // turned as well. The radii 0.172 and 0.146 match the belt's flattened outline.
        var place = Matrix4x4.CreateRotationY(float.DegreesToRadians(degrees))
            * Matrix4x4.CreateTranslation(0.172f * sine, BeltHeight, 0.146f * cosine);
        Model.Placed(place, () => On(Pelvis, build));
    }

    /// <summary>Coat tails or plates that swing with the thighs, between two angles round to the right, and mirrored.</summary>
    public void Skirt(float fromDegrees, float toDegrees, float length, Paint paint, Paint hem, float jags = 0)
    {
        const float DegreesPerColumn = 18;
        float[] rows = [0, 0.4f, 0.85f, 1];

        // The count is always odd, so both edges fall on even columns, which have no jag. From 140
        // to 180 degrees gives 5 columns.
        int columns = 2 * (int)MathF.Ceiling((toDegrees - fromDegrees) / DegreesPerColumn / 2) + 1;
        Corner At(int column, int row)
        {
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(float.Lerp(fromDegrees, toDegrees, column / (columns - 1f))));
            // Odd columns lower both of the last two rows, so the hem zigzags without changing its
            // height.
            float drop = rows[row] * length + (row >= 2 && column % 2 == 1 ? jags : 0);
            // The low exponent spreads the cloth fast below the belt and then lets it hang: 0.062
            // at a drop of 0.12, 0.085 at 0.3. A negative drop would give NaN.
            float flare = 0.085f * MathF.Pow(drop / 0.3f, 0.35f) * physique.Legs;
            var place = new Vector3((0.165f + flare) * sine, BeltHeight - 0.02f - drop, (0.138f + flare * 0.6f) * cosine);
            // The weight is 0 at the belt, so the top edge stays put, and reaches its limit of
            // 0.85 at a drop of 0.17, or 0.33 at the back, beyond 120 degrees.
            return new(place, new Binding(Thigh, Pelvis, MathF.Min(0.85f, drop * (cosine > -0.5f ? 5 : 2.6f))));
        }

        Model.BothSides(() => Model.Sheet(columns, rows.Length, At, (column, row) => (row == 2 ? hem : paint) * (1 - column % 2 * 0.07f)));
    }

    float LegGirth(float way) => Girth(LegGirths, way) * physique.Legs;
}
