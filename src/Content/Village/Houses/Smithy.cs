/*
 * Builds the forge and tells where its smith stands and its smoke rises. Build raises the hall and
 * places Furnace, Anvil, Trough and Grindstone by their feet with At, while RaiseChimney and
 * HangTools work directly in the house's space. Workpiece ties the smith to the anvil: his
 * position and the height of the hot iron both come from it. ChimneyTop does the same for the cap,
 * the sparks, the lights and the smoke.
 */
using static Zelko.Content.VillageParts.Paints;
using static Zelko.Content.VillageParts.Facings;

namespace Zelko.Content.VillageParts;

/// <summary>The forge: a stone hall open to the front, with the furnace under a tall chimney and the anvil before it.</summary>
sealed class Smithy : House
{
    const float HalfWidth = 2.5f, HalfDepth = 1.9f, Height = 2.5f, WallThickness = 0.32f;
    const float ChimneyHeight = 3.9f, ChimneyBend = 0.12f;

    /// <summary>The hot iron, as the smith sees it from where he stands.</summary>
    public static readonly Vector3 Workpiece = new(0, 0.95f, 0.72f);

    static readonly Paint Masonry = 0x86828c;
    static readonly Paint Steel = 0x6a7080;
    static readonly Vector3 AnvilFoot = new(-0.75f, 0, 2.95f);
    static readonly Vector3 ChimneyFoot = new(1.3f, 3.1f, -1.1f);
    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below ChimneyFoot,
    /// which would otherwise still be zero. It comes to (1.42, 7, -1.1).
    /// </summary>
    static readonly Vector3 ChimneyTop = ChimneyFoot + new Vector3(ChimneyBend, ChimneyHeight, 0);

    public override Viewpoint? View => new(new(0.35f, 1.65f, 6.3f), new(1.0f, 1.45f, -0.5f), 48);
    public override Chimney[] Chimneys => [new(ChimneyTop + Vector3.UnitY * 0.4f, 1.2f)];
    /// <summary>
    /// Stepping back from the anvil by the flat part of Workpiece puts him at z 2.23. With a turn
    /// of 0, the point he works at, 0.72 ahead of him, then falls right over the anvil.
    /// </summary>
    public override Villager[] People => [new("Smith", AnvilFoot - Maths.Flat(Workpiece), 0, Attires.Smith, Chores.Forging)];

    public override void Build(Yard yard)
    {
        var model = yard.Model;
        // The back wall is 0.7 higher than the sides, to 3.2, and stands at z -1.6, which
        // HangTools relies on.
        model.Stones(Wall(new(-HalfWidth, 0, -1.6f), new(HalfWidth, 0, -1.6f), Height + 0.7f), Masonry);
        model.BothSides(() => RaiseSide(model));
        model.Beam(new(-HalfWidth - 0.3f, 2.58f, HalfDepth), new(HalfWidth + 0.3f, 2.58f, HalfDepth), 0.14f, DarkWood);
        model.Roof(eaves: 2.5f, new(3, 2.35f, 2.55f), (11, 7), 0x66759a, 0x7a5238);
        yard.At(new(0.95f, 0, -0.55f), 0, () => Furnace(yard));
        RaiseChimney(yard);
        yard.At(AnvilFoot, 0, () => Anvil(yard));
        yard.At(new(1.9f, 0, 2.7f), 0, () => Trough(model));
        yard.At(new(-2.4f, 0, 2.9f), 0.3f, () => Grindstone(model));
        HangTools(model);

        model.Sign(new(HalfWidth - 0.4f, 2.4f, 2.75f), 0.95f, 0x2f3a4a, ShopSigns.Anvil);
        yard.Lantern(new(-1.9f, 2.05f, 2.6f), AmberLight, 1, cord: 0.2f);
        yard.Shine(new(-0.6f, 2.1f, 0.3f), FireLight * 0.9f, 4.5f, Flicker.Furnace, 0.5f);
        yard.Shine(new(1.6f, 1.9f, 3.9f), FireLight * 0.8f, 4, Flicker.Furnace, 0.6f);
    }

    static void RaiseSide(Sculpture model)
    {
        foreach (var wall in Walls(new(HalfWidth - WallThickness / 2, 0, 0), WallThickness, HalfDepth, Height))
            model.Stones(wall, Masonry);
        // A brace from the side wall up to the front beam.
        model.Beam(new(HalfWidth - 0.5f, 1.8f, HalfDepth), new(HalfWidth - 1.2f, Height, HalfDepth), 0.07f, DarkWood);
    }

    static void Furnace(Yard yard)
    {
        const int ArchStones = 9;

        var model = yard.Model;
        // A point of the arched mouth: s goes from the left foot over the crown to the right foot,
        // t from the middle of the sill outward. At t 1 the feet are at x -0.5 and 0.5, height
        // 0.84, and the crown is at 1.5.
        Vector3 Mouth(float s, float t, float z) =>
            new(-MathF.Cos(s * MathF.PI) * 0.5f * t, 0.84f + MathF.Sin(s * MathF.PI) * 0.66f * t, z);

        foreach (var wall in Walls(new(0, 0, -0.55f), 0.85f, 0.55f, Height + 0.5f))
            model.Stones(wall, Masonry * 0.95f, stoneWidth: 0.45f);
        // The furnace's stone front is at z 0, so the fire is drawn 0.1 before it and needs no
        // hole in the wall. The inner ring is the brighter one.
        model.Fields((s, t) => Mouth(s, t, 0.1f), 7, 2, (_, ring) => Paint.Glow(ring == 0 ? 0xffb040 : 0xc8400e));
        // At t 1.18 the stones sit just outside the glow. Each is turned by its own angle on the
        // arch, a quarter turn at the crown, so that they fan out round it.
        foreach (float s in Shaping.Steps(0, 1, ArchStones))
            model.Box(Mouth(s, 1.18f, 0.1f), new(0.1f, 0.11f, 0.12f), Soot.Mix(Masonry, 0.45f), Shaping.Turn(0, 0, -s * MathF.PI));
        // The sill's top is at 0.83, right under the mouth and the flames, which start at 0.84.
        model.Box(new(0, 0.76f, 0.18f), new(0.74f, 0.07f, 0.24f), Masonry * 0.6f);
        model.Flame(new(-0.12f, 0.84f, 0.22f), 0.5f, FireLight);
        model.Flame(new(0.2f, 0.84f, 0.22f), 0.36f, FireLight);

        yard.Shine(new(0, 1.2f, 1), FireLight * 3, 8.5f, Flicker.Furnace, 0.75f);
        yard.Glow(new(0, 1.12f, 0.3f), FireLight * 0.36f, 2, Flicker.Furnace);
    }

    static void RaiseChimney(Yard yard)
    {
        var model = yard.Model;
        // The walls of a plain box, from -1 to 1 across and 0 to 1 high, are bent into the chimney
        // by passing each point through Tapered.
        foreach (var wall in Walls(default, 1, 1, 1))
            model.Stones((s, t) => Tapered(wall(s, t)), Masonry * 1.05f, stoneWidth: 0.48f);
        // The cap is wider than the chimney's top, 0.62 to each side against 0.5, and hides its
        // open end. The glowing block rises out of it.
        model.Box(ChimneyTop + Vector3.UnitY * 0.06f, new(0.62f, 0.12f, 0.62f), Masonry * 0.8f);
        model.Box(ChimneyTop + Vector3.UnitY * 0.24f, new(0.42f, 0.07f, 0.42f), FireLight.Glowing);
        yard.Shine(ChimneyTop + new Vector3(0, 0.6f, 0.9f), FireLight * 1.2f, 3.5f, Flicker.Furnace, 0.6f);
        yard.Glow(ChimneyTop + Vector3.UnitY * 0.45f, FireLight * 0.3f, 1.5f, Flicker.Furnace);
        yard.Sparks(ChimneyTop + Vector3.UnitY * 0.4f, 2.4f);

        // Height 0 to 1 narrows the half width from 0.72 to 0.5, and the squared bend leans the
        // shaft to the right. At 0.5 the half width is 0.61, the shift 0.03 and the rise 1.95; at
        // 1 the middle lands on ChimneyTop.
        static Vector3 Tapered(Vector3 point) => ChimneyFoot + Maths.Flat(point) * (0.72f - 0.22f * point.Y)
            + new Vector3(ChimneyBend * point.Y * point.Y, ChimneyHeight * point.Y, 0);
    }

    static void Anvil(Yard yard)
    {
        var model = yard.Model;
        // The anvil's face is at 0.915 and the iron is 0.014 thick to each side of 0.93, so it
        // lies on the face without sinking in. Changing Workpiece's height means changing the
        // anvil too.
        var iron = Vector3.UnitY * (Workpiece.Y - 0.02f);
        model.Log(default, Vector3.UnitY * 0.56f, 0.37f, Wood * 0.9f, 9);
        model.Box(new(0, 0.66f, 0), new(0.21f, 0.11f, 0.14f), Steel * 0.8f, top: 0.5f);
        model.Box(new(0.02f, 0.84f, 0), new(0.26f, 0.075f, 0.12f), Steel);
        model.Cone(new(-0.22f, 0.84f, 0), new(-0.54f, 0.89f, 0), 0.095f, Steel * 1.1f, 5);
        model.Box(iron, new(0.24f, 0.014f, 0.024f), Paint.Glow(0xffb040));
        yard.Shine(iron + Vector3.UnitY * 0.3f, FireLight * 1.3f, 3, Flicker.HotIron, 0.9f);
        yard.Glow(iron, FireLight * 0.35f, 0.55f, Flicker.HotIron);
    }

    static void Trough(Sculpture model)
    {
        model.Box(new(0, 0.28f, 0), new(0.7f, 0.28f, 0.28f), Wood, top: 1.08f);
        // The trough is a solid box with its rim at 0.56; the water's top at 0.57 just shows above
        // it.
        model.Box(new(0, 0.56f, 0), new(0.66f, 0.01f, 0.22f), 0x4a90b8);
        model.BothSides(() => model.Box(new(0.5f, 0.27f, 0), new(0.04f, 0.27f, 0.3f), Iron, top: 1.08f));
    }

    static void Grindstone(Sculpture model)
    {
        var hub = Vector3.UnitY * 0.68f;
        model.Rod(hub - Vector3.UnitZ * 0.09f, hub + Vector3.UnitZ * 0.09f, 0.4f, 0xb0aca6, 12);
        model.Rod(hub - Vector3.UnitZ * 0.26f, hub + Vector3.UnitZ * 0.32f, 0.03f, Iron, 5);
        // The legs end at z 0.17 on either side of the hub, outside the stone, which reaches 0.09,
        // and on the axle that carries it.
        foreach (var foot in Outlines.Round(Vector3.Zero, 0.4f, 4, MathF.PI / 4))
            model.Beam(foot, hub with { Z = foot.Z * 0.6f }, 0.04f, Wood);
    }

    static void HangTools(Sculpture model)
    {
        // Just in front of the back wall at -1.6. The tools are set a little further forward
        // again, so that they hang before their rail.
        const float Wall = -1.48f;

        model.Beam(new(-2.1f, 1.85f, Wall), new(-0.2f, 1.85f, Wall), 0.04f, DarkWood);
        // Five tools, 0.3625 apart. Odd ones have shorter handles and brass heads, even ones
        // steel.
        foreach (var (number, x) in Shaping.Steps(-1.9f, -0.45f, 5).Index())
        {
            model.Beam(new(x, 1.3f + 0.1f * (number % 2), Wall + 0.06f), new(x, 2, Wall + 0.06f), 0.025f, Wood);
            model.Box(new(x, 2.02f, Wall + 0.07f), new(0.11f, 0.06f, 0.05f), number % 2 == 0 ? Steel : Brass * 0.8f);
        }

        model.Weapon(4, new(-1.4f, 0.9f, Wall + 0.08f), Shaping.Turn(-0.15f, MathF.PI / 2));
    }
}
