/*
 * Shapes an icy armour set by overriding the steps of Armour, which holds the three base colours.
 * Ice and Fur are two further paints shared by the overrides. Head rings the helmet with shards,
 * Adorn and AdornLegs dress trunk and legs, and Back builds its wings outward from a single point.
 */
namespace Zelko.Content.Outfits;

/// <summary>White plate and fur, grown over with ice: a crown of it on the helmet, wings of it on the back.</summary>
sealed class GlacierArmour() : Armour(under: 0x35608e, plate: Paint.Gloss(0xd4e6f0), trim: 0x3f9bdc)
{
    static readonly Paint Ice = Paint.Glow(0x8fe0ff);
    static readonly Paint Fur = 0xf4f2ec;

    protected override float Bulk => 1.08f;

    public override void Head(Tailor tailor)
    {
        // The stripe test is positive wherever X is under 0.013, so it gives a narrow stripe only
        // when X is measured outward from the midline.
        Helmet(tailor, Plate, Ice, Visor(Under * 0.5f, 0.026f), new Panel(Trim, point => 0.013f - point.X));
        tailor.Hat([(0.1f, -0.004f), (0.116f, -0.004f), (0.116f, 0.02f), (0.09f, 0.022f)], [Trim]);
        tailor.NeckGuard(Plate, Trim, 0.11f);
        foreach (var spoke in Sculpture.Circle(default, Vector3.UnitX, Vector3.UnitZ, 10))
        {
            var foot = new Vector3(0, 1.77f, 0) + spoke * 0.105f;
            // spoke.Z makes the crown tallest in front: a shard rises 0.18 where Z is 1, 0.125 at
            // the sides and 0.07 at the back.
            tailor.Model.Shard(foot, foot + spoke * 0.035f + Vector3.UnitY * (0.125f + 0.055f * spoke.Z), 0.02f, Ice);
        }
    }

    protected override void Adorn(Tailor tailor, Piece trunk)
    {
        tailor.Emblem(Trim, Ice);
        tailor.Mantle(Fur);
        OnShoulders(tailor, (model, top) =>
        {
            model.Shard(top - Vector3.UnitY * 0.02f, top + new Vector3(0.07f, 0.15f, 0), 0.032f, Ice);
            model.Shard(top - Vector3.UnitY * 0.03f, top + new Vector3(0.14f, 0.05f, -0.03f), 0.026f, Ice);
        });
    }

    protected override void AdornLegs(Tailor tailor)
    {
        tailor.Skirt(25, 176, 0.36f, Trim, Fur);
        tailor.LegBand(1.14f, 1.32f, Fur, 0.036f);
    }

    protected override void Back(Sculpture pack)
    {
        var heart = new Vector3(0, 1.32f, -0.045f);
        pack.Hoop(heart, Vector3.UnitZ, 0.06f, 0.024f, Trim, 6);
        pack.Shard(heart, heart - Vector3.UnitZ * 0.1f, 0.045f, Ice);
        // Angles are in radians, from steeply down to steeply up. The cosine stays positive over
        // that range, so a shard keeps to its own side. The scale grows with the angle, from 0.2
        // at -1 to 0.29 at 0.8, which makes the upper shards the longest.
        foreach (float angle in Shaping.Steps(-1, 0.8f, 4))
            pack.BothSides(() =>
                pack.Shard(heart, heart + new Vector3(MathF.Cos(angle), MathF.Sin(angle), -0.4f) * (0.25f + 0.05f * angle), 0.03f, Ice));
    }
}
