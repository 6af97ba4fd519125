namespace Zelko.Content;

/// <summary>The three-horned charger with a banded shield behind its head.</summary>
public class ThreeHorn : Anatomy
{
    const int ShieldWedges = 22;

    protected static readonly Vector3 ShieldFacing = new Vector3(0, 0.42f, 1).Unit();
    static readonly Vector3 ShieldCenter = new(0, 2.03f, 2.78f);

    public ThreeHorn() : base(Carriage.Quadruped, triangles: 1400, cell: 0.055f)
    {
        ShapeTrunk(blend: 0.2f, """
            hips   1.80   0     .72  .66  .75
            -      1.78   .80   .90  .68  .90
            chest  1.68  1.55   .80  .64  .80
            neck1  1.62  2.20   .55  .52  .56
            -      1.66  2.65   .46  .44  .44
            """, """
            tail1  1.62  -.85   .52  .52  .58
            tail2  1.36 -1.60   .34  .34  .36
            tail3  1.12 -2.30   .19  .20  .20
            -       .95 -3.00   .06  .06  .06
            """);
        ShapeSkull(boxiness: 0.35f, detail: 4, blend: 0.15f, """
            head   1.70  2.75   .50  .48  .40
            -      1.66  3.20   .52  .44  .36
            -      1.46  3.75   .36  .36  .24
            -      1.28  4.15   .22  .26  .18
            -      1.10  4.42   .10  .16  .12
            """);
        ShapeJaw(boxiness: 0.3f, triangles: 100, cell: 0.04f, """
            jaw    1.30  2.95   .38  .10  .26
            -      1.16  3.50   .30  .08  .20
            -      1.04  4.10   .13  .06  .12
            """);
        ShapeBump(new(0.3f, 2.05f, 3.22f), new(0.15f, 0.14f, 0.2f), blend: 0.08f);
        ShapeLegs(Hips, blend: 0.2f, new Toes(new(0.68f, 0.15f, 0.1f), 0.16f, 1.3f, 0.12f, 0.14f, 0.08f) { ClawPaint = Horny.Root }, """
            thigh  .58  1.70   0    .42  .66
            -      .70  1.25   .25  .36  .46
            shin   .70   .95   .36  .27  .32
            ankle  .68   .42  -.04  .21  .23
            toe    .68   .16   .04  .24  .26
            """);
        ShapeLegs(Chest, blend: 0.18f, new Toes(new(0.74f, 0.14f, 1.68f), 0.15f, 1.3f, 0.11f, 0.14f, 0.08f) { ClawPaint = Horny.Root }, """
            arm      .62  1.50  1.55  .34  .46
            forearm  .76   .88  1.30  .23  .27
            wrist    .74   .36  1.56  .19  .20
            finger   .74   .15  1.62  .22  .24
            """);
        RightEye = new(0.475f, 1.82f, 3.32f);
    }

    public override float HeadProp => 0.3f;

    protected override Coloring OwnPaints { get; } = new(0x6a3a2a, 0xb86a42, 0xf0d8a8, 0x42241e, 0x2aa89a, 0xffd24a);
    protected override float StripeSpacing => 0.95f;

    /// <summary>A point of the shield: a share of its arc from the right, and of its radius.</summary>
    protected static Vector3 OnShield(float arc, float radius, float lift = 0)
    {
        float angle = float.Lerp(-0.62f, MathF.PI + 0.62f, arc);
        var outward = Vector3.UnitX * MathF.Cos(angle) + Vector3.Cross(ShieldFacing, Vector3.UnitX) * MathF.Sin(angle);
        return ShieldCenter + outward * radius * 1.11f + ShieldFacing * (lift - 0.22f * radius * radius);
    }

    protected override float Mark(Vector3 point) => point.Z - 4.08f + 0.3f * (1.3f - point.Y);

    protected override Paint Pattern(Facet facet, Paint plain) => facet.Within(MarkZone) ? 0x4a4238 : plain;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.1f);
        AddShield(model.On(Head));
        AddHorns(model);
    }

    protected virtual void AddHorns(Sculpture model)
    {
        model.BothSides(() => model.Horn(new(0.3f, 2.08f, 3.28f), new(0.5f, 2.62f, 3.75f), new(0.46f, 2.8f, 4.55f), 0.155f));
        model.Horn(new(0, 1.7f, 3.9f), new(0, 1.95f, 4.1f), new(0, 2.18f, 4.36f), 0.13f);
    }

    void AddShield(Sculpture model)
    {
        float[] limits = [0, 0.42f, 0.6f, 0.84f, 1];
        int wedges = model.Coarse ? ShieldWedges / 2 : ShieldWedges;
        for (int wedge = 0; wedge < wedges; wedge++)
        {
            var (from, to) = ((float)wedge / wedges, (wedge + 1f) / wedges);
            bool bright = wedge * ShieldWedges / wedges % 4 < 2;
            Paint[] bands = [Paints.Side, Paints.Stripe, bright ? Paints.Accent : Paints.Side * 0.8f, Paints.Belly];
            for (int band = 0; band < bands.Length; band++)
                model.Quad(Front(from, limits[band]), Front(from, limits[band + 1]), Front(to, limits[band + 1]), Front(to, limits[band]),
                    bands[band] * (wedge % 2 == 0 ? 1 : 0.94f));

            model.Quad(Front(to, 1), Front(from, 1), OnShield(from, 0.94f, -0.08f), OnShield(to, 0.94f, -0.08f), Paints.Belly * 0.8f);
            model.Triangle(OnShield(to, 0.94f, -0.08f), OnShield(from, 0.94f, -0.08f), OnShield(0, 0, -0.2f), Paints.Back * 1.15f);
        }

        for (int stud = 0; stud <= ShieldWedges / 2; stud++)
            model.Cone(OnShield(stud * 2f / ShieldWedges, 0.95f), OnShield(stud * 2f / ShieldWedges, 1.2f, 0.06f), 0.1f, Horny.Tip);

        static Vector3 Front(float arc, float radius) => OnShield(arc, radius, 0.13f - 0.1f * radius);
    }
}
