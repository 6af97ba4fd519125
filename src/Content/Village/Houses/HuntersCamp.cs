/*
 * Builds the camp and names its cook, its fencer and the place its smoke rises. Build puts each
 * group at its foot with At, so Tent, CookingFire, StrawMan and Rack are all written round their
 * own origin. FireFoot, Seat and StrawManFoot are shared by the shapes and the villagers or the
 * smoke, so moving one of them moves everything that belongs to it. The villagers' turns are plain
 * numbers and have to be adjusted by hand.
 */
using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>The camp: a striped tent, a fire with its pot, a straw man and a rack of weapons.</summary>
sealed class HuntersCamp : House
{
    static readonly Paint[] Canvas = [0xd04a34, 0xf0dcae];
    static readonly Paint Straw = 0xe0b868;
    static readonly Vector3 FireFoot = new(1.1f, 0, 3);
    static readonly Vector3 Seat = new(2.45f, 0, 2.6f);
    static readonly Vector3 StrawManFoot = new(-1.55f, 0, 2.6f);

    public override Viewpoint? View => new(new(0.2f, 1.6f, 7.6f), new(0.3f, 1.3f, 0.6f), 48);
    public override Chimney[] Chimneys => [new(FireFoot + Vector3.UnitY * 1.7f, 0.5f)];

    /// <summary>
    /// Turns are in degrees from z toward x. From the seat to the fire is (-1.35, 0.4), about -73
    /// degrees, and from the fencer to the straw man (1.05, -0.6), about 120, so both face their
    /// work.
    /// </summary>
    public override Villager[] People =>
    [
        new("Cook", Seat, -72, new Outfits.Osric(), Chores.Stirring),
        new("Fencer", StrawManFoot + new Vector3(-1.05f, 0, 0.6f), 118, new Outfits.Imani(), Chores.Fencing),
    ];

    public override void Build(Yard yard)
    {
        var model = yard.Model;
        yard.At(new(0.1f, 0, -0.9f), -0.3f, () => Tent(yard));
        yard.At(FireFoot, 0, () => CookingFire(yard));
        yard.At(StrawManFoot, -0.2f, () => StrawMan(model));
        yard.At(new(2.6f, 0, 0.9f), 0.1f, () => Rack(model));
        model.Log(Seat + new Vector3(-0.1f, 0.2f, -0.7f), Seat + new Vector3(0.3f, 0.2f, 0.7f), 0.24f, Wood * 0.9f, 7);
    }

    static void Tent(Yard yard)
    {
        const float HalfWidth = 1.85f, HalfLength = 1.9f, Height = 2.65f;

        var model = yard.Model;
        // One slope of the tent: s runs from the front at z 1.9 to the back at -1.9, t from the
        // ground to the ridge. The sines make the cloth sag: halfway up, x is about 0.80 instead
        // of 0.93, and the ridge dips 0.1 in the middle. At t 1 x is 0, so the mirrored slopes
        // meet.
        Vector3 Side(float s, float t) => new(
            HalfWidth * (1 - t) * (1 - 0.14f * MathF.Sin(t * MathF.PI)),
            t * (Height - 0.1f * MathF.Sin(s * MathF.PI)),
            HalfLength * (1 - 2 * s));

        model.BothSides(() => model.TwoSided(() =>
        {
            var tie = new Vector3(HalfWidth * 0.42f, 1.2f, HalfLength + 0.3f);
            // Seven stripes are an odd number, so the front and back edges both get Canvas[0].
            model.Fields(Side, 7, 3, (stripe, _) => Canvas[stripe % 2]);
            // Half of the back wall, cut at x 0; its mirror image closes the rest.
            model.Triangle(Side(1, 0), Side(1, 0) with { X = 0 }, Side(1, 1), Canvas[1] * 0.8f);
            // The two triangles are the front flap, pulled forward to the tie and down to the
            // ground. The middle stays open.
            model.Triangle(Side(0, 0), Side(0, 1), tie, Canvas[0]);
            model.Triangle(Side(0, 0), tie, new(HalfWidth * 0.62f, 0, HalfLength + 0.5f), Canvas[1]);
        }));
        // The top lies 0.12 past the middle, so the mirrored poles cross at about height 2.63,
        // just under the ridge.
        model.BothSides(() => model.Beam(new(0.75f, 0, HalfLength + 0.35f), new(-0.12f, Height + 0.4f, HalfLength + 0.35f), 0.045f, Wood));
        // Values of s outside 0 to 1 carry the ridge pole beyond the cloth, to z 2.36 in front,
        // past the crossed poles at 2.25.
        model.Beam(Side(1.05f, 1), Side(-0.12f, 1), 0.05f, DarkWood);
        model.Flag(new(0.12f, Height + 0.5f, HalfLength + 0.35f), Canvas[0]);
        model.Bale(new(-0.6f, 0.14f, 0), new(0.42f, 0.14f, 1), 0x4f7a8a);
        model.Bale(new(-0.6f, 0.33f, -0.7f), new(0.32f, 0.09f, 0.2f), Canvas[1]);
        model.Sign(new(-0.4f, Height + 0.1f, HalfLength + 0.45f), -0.85f, 0x9c3a2a, ShopSigns.Tent);
        yard.Lantern(new(0, 1.6f, 1.1f), AmberLight, 1.7f, cord: 0.7f);
    }

    static void CookingFire(Yard yard)
    {
        var model = yard.Model;
        model.StoneRing(default, 0.62f);
        foreach (var end in Outlines.Round(Vector3.UnitY * 0.04f, 0.5f, 5))
            model.Pole(end, Vector3.UnitY * 0.38f, 0.065f, DarkWood * 0.7f);
        yard.Fire(Vector3.UnitY * 0.1f, 0xff8a2a);
        model.Tripod(default, 0.85f, 1.75f, 0, DarkWood);
        // The cord ends at 1.15, over the pot at 1.02, which keeps the pot hanging between the
        // tripod's top and the fire.
        model.Cord(Vector3.UnitY * 1.7f, Vector3.UnitY * 1.15f, Iron);
        model.Bowl(Vector3.UnitY * 1.02f, 0.28f, Iron, 0xc87a3a);
    }

    static void StrawMan(Sculpture model)
    {
        // The middle of the target. Its z of 0.38 equals the body's widest radius, so the discs
        // don't sink into the straw.
        var heart = new Vector3(0, 1.27f, 0.38f);
        model.Log(default, Vector3.UnitY, 0.07f, Wood);
        // Pairs are radius and height above the foot; the last radius of 0 closes the shape at the
        // top.
        model.Lathe(Vector3.UnitY * 0.85f, [(0.2f, 0), (0.34f, 0.12f), (0.3f, 0.42f), (0.38f, 0.72f), (0, 0.9f)], 8, [Straw * 0.9f, Straw]);
        model.Beam(new(-0.7f, 1.52f, 0), new(0.7f, 1.6f, 0), 0.05f, Wood);
        model.BothSides(() => model.Cone(new(0.62f, 1.56f, 0), new(0.1f, 1.56f, 0), 0.15f, Straw, 6));
        model.Ball(Vector3.UnitY * 1.9f, 0.2f, Straw);
        model.Lathe(Vector3.UnitY * 1.95f, [(0.25f, 0), (0.22f, 0.1f), (0.12f, 0.24f), (0, 0.27f)], 8, [Iron * 1.7f]);
        // Each smaller disc lies 0.01 in front of the last, or they would share a plane and
        // flicker. The radii are 0.27, 0.205, 0.14 and 0.075, with Canvas[0] in the middle.
        for (int ring = 0; ring < 4; ring++)
            model.Disc(heart + Vector3.UnitZ * 0.01f * ring, 0.27f - 0.065f * ring, Canvas[(ring + 1) % 2]);
        foreach (var hit in Sculpture.Circle(heart, Vector3.UnitX * 0.1f, Vector3.UnitY * 0.07f, 3))
        {
            // Adding the hit's own offset from the heart once more makes the three arrows spread
            // apart toward their nocks.
            var nock = hit + (hit - heart) + new Vector3(0, 0.1f, 0.5f);
            model.Cord(hit, nock, PaleWood);
            model.Quill(nock, Vector3.Lerp(nock, hit, 0.35f), Vector3.UnitY, Scarlet, Ivory);
        }
    }

    static void Rack(Sculpture model)
    {
        model.BothSides(() => model.Beam(new(0.8f, 0, 0), new(0.8f, 1.45f, -0.1f), 0.055f, DarkWood));
        // The uprights lean back 0.1 over 1.45, which puts them at about z -0.086 at this height,
        // so the rail at -0.08 meets them.
        model.Beam(new(-0.9f, 1.25f, -0.08f), new(0.9f, 1.25f, -0.08f), 0.05f, Wood);
        model.Beam(new(-0.9f, 0.3f, 0.08f), new(0.9f, 0.3f, 0.08f), 0.09f, Wood, 0.04f);
        foreach (var (x, weapon) in new[] { (-0.5f, 4), (0, 1), (0.5f, 3) })
            model.Weapon(weapon, new(x, 0.8f, 0.1f), Shaping.Turn(-1.72f));
    }
}
