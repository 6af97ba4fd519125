/*
 * Builds a look by sending paints and measurements to a Tailor, which owns the model. Head, Upper
 * and Lower share nothing but the static face and paints, so they don't rely on one another having
 * run. Within Upper, Trunk has to come before the straps, which take its result, and Quiver is
 * handed to Carry as the function that sculpts the pack.
 */
namespace Zelko.Content.Outfits;

/// <summary>The stalker: bandana and war paint, dusk-coloured wraps, a quiver and two crossed blades.</summary>
sealed class Sable : Outfit
{
    /// <summary>
    /// Setting Lips does more than paint the mouth: Tailor then also lengthens the lashes from
    /// 0.003 to 0.0055 and softens the facets by 0.75 instead of 0.45.
    /// </summary>
    static readonly Features Face = new(
        Skin: 0xe6b690, Hair: 0x2a2434, Iris: 0x3f9a6a, Jaw: 0.84f, Nose: 0.75f, Brows: 0.65f, Frown: 1, Smile: 0.1f)
    {
        Lips = 0xa8444a,
    };

    static readonly Paint Dusk = 0x5c5280;
    static readonly Paint Night = 0x3a3548;
    static readonly Paint Orange = 0xec6a26;
    static readonly Paint Wrap = 0xb8a890;

    /// <summary>
    /// Physique.Slender means the type's static field, not this property, so nothing recurses.
    /// Chest 0.85 and Arms 0.82 carry over from it.
    /// </summary>
    public override Physique Physique => Physique.Slender with { Hips = 0.98f, Legs = 0.86f, Bust = 0.028f };

    public override void Head(Tailor tailor)
    {
        tailor.Face(Face);
        var model = tailor.Model;
        model.BothSides(() => tailor.Mark(Orange * 0.85f, (0.03f, 1.676f), (0.064f, 1.682f), (0.062f, 1.672f)));
        model.BothSides(() => tailor.Mark(Orange * 0.85f, (0.036f, 1.662f), (0.062f, 1.666f), (0.058f, 1.657f)));
        tailor.Hair(
            Face.Hair, 1.58f, Tailor.Lock((0.08f, 1.75f, 0.045f, 0.022f), (0.09f, 1.67f, 0.025f, 0.022f), (0.074f, 1.59f, 0.035f, 0.012f)));
        tailor.Hat(
            [(0.09f, -0.012f), (0.117f, -0.012f), (0.117f, 0.016f), (0.113f, 0.06f), (0.076f, 0.096f), (0, 0.108f)],
            [Orange * 0.6f, 0xf6c84a, Orange],
            tilt: 0.12f);

        var knot = new Vector3(0, 1.735f, -0.13f);
        model.Ball(knot, 0.026f, Orange);
        model.Quill(knot, knot + new Vector3(0.07f, -0.17f, -0.06f), Vector3.UnitX, Orange, Orange * 0.8f);
        model.Quill(knot, knot + new Vector3(-0.05f, -0.13f, -0.08f), Vector3.UnitX, Orange, Orange * 0.8f);
    }

    public override void Upper(Tailor tailor)
    {
        // A panel covers the points where its function is above zero, so skin shows below 1.16: at
        // a height of 1.10 the result is 0.06.
        var trunk = tailor.Trunk(Dusk, new Panel(Face.Skin, point => 1.16f - point.Y));
        tailor.Strap(trunk, new(0, 1.175f, 0), Vector3.UnitY, 0.035f, Night);
        tailor.Strap(trunk, new(0, 1.33f, 0), new(-0.7f, 0.7f, 0), 0.04f, 0x7a4e2c);
        tailor.Arms(Dusk, 0.12f, Face.Skin);
        tailor.Pauldrons(Night, Orange, 0.95f, layers: 1);
        tailor.ArmBand(0.55f, 0.65f, Orange, 0.006f);
        // The bands meet end to end at 1.5 and 1.75, and the darker middle one keeps them apart to
        // the eye.
        foreach (float way in (float[])[1.25f, 1.5f, 1.75f])
            tailor.ArmBand(way, way + 0.25f, Wrap * (way == 1.5f ? 0.85f : 1), 0.012f, 0.006f);
        tailor.Fists(Night, Face.Skin);
        tailor.Collar(Night * 1.2f, 0.95f);
        tailor.Carry(Quiver);
    }

    public override void Lower(Tailor tailor)
    {
        tailor.Trousers(Night * 1.15f, new Panel(Dusk * 1.15f, point => point.X - 0.165f));
        tailor.Boots(Dusk, Night * 0.7f, top: 1.15f);
        // The boot shafts stand at least 0.008 out from the leg, so wraps of less thickness than
        // that would vanish inside them.
        foreach (float way in (float[])[1.15f, 1.4f, 1.65f])
            tailor.LegBand(way, way + 0.09f, Wrap, 0.017f);
        tailor.LegBand(0.5f, 0.58f, 0x7a4e2c, 0.01f);
        // 180 degrees is straight behind, where the piece meets its mirror image to form a single
        // tail.
        tailor.Skirt(140, 180, 0.3f, Orange, 0xf6c84a, jags: 0.06f);
        tailor.Belt(0x7a4e2c, Kit.Steel);
        tailor.OnBelt(100, model => model.Knife(Night));
        tailor.OnBelt(-100, model => model.Knife(Night));
    }

    static void Quiver(Sculpture pack)
    {
        // Lerp doesn't clamp, so shares above 1 run on past the mouth along the same line: At(1.2)
        // is (-0.128, 1.528, -0.087).
        Vector3 At(float share) => Vector3.Lerp(new(0.1f, 1.12f, -0.075f), new(-0.09f, 1.46f, -0.085f), share);

        pack.Tube([At(0), At(0.85f), At(1)], [0.045f, 0.058f, 0.064f], 7, [0x7a4e2c, 0x8a5a34, Orange]);
        pack.Rod(At(0.25f), At(0.33f), 0.055f, Wrap, 7);
        // The growing factors on the spread fan the arrows out, from 0.03 off the axis at the
        // mouth to 0.057 at the feather tips.
        foreach (var spread in Sculpture.Circle(default, Vector3.UnitX * 0.03f, Vector3.UnitZ * 0.03f, 4))
        {
            pack.Rod(At(1) + spread, At(1.2f) + spread * 1.4f, 0.006f, Kit.Rope, 4);
            pack.Quill(At(1.12f) + spread * 1.2f, At(1.45f) + spread * 1.9f, Vector3.UnitX, Kit.Ivory, Orange);
        }

        pack.Tube([new(-0.2f, 1.08f, -0.03f), new(-0.08f, 1.22f, -0.03f), new(0.09f, 1.45f, -0.03f)], [0.008f, 0.03f, 0.028f], 4, [Night]);
        // The axis (0.6, 0.8, 0) follows the upper stretch of the sheath, so the ring sits square
        // on it; move one and the other must turn too.
        pack.Hoop(new(0.09f, 1.45f, -0.03f), new(0.6f, 0.8f, 0), 0.028f, 0.012f, Kit.Brass, 6);
        pack.Rod(new(0.09f, 1.45f, -0.03f), new(0.16f, 1.55f, -0.03f), 0.015f, Wrap, 5);
    }
}
