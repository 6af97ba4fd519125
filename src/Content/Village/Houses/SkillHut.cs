/*
 * Builds the skill master's hut and what stands before it. RaiseWall and Door share the wall's
 * circle and DoorAngle, so the glowing door fills just the gap the wall leaves. Roof gives the
 * curve for the shingles, the rails, the tip and the spot where Build sets the moon window.
 * FireFoot places the fire, its ring of stones and the master, who therefore move together.
 */
using static Zelko.Content.VillageParts.Paints;
using static Zelko.Content.VillageParts.Facings;

namespace Zelko.Content.VillageParts;

/// <summary>The skill master's round hut under a tall cone of teal shingles, with totems and the blue fire before its door.</summary>
sealed class SkillHut : House
{
    const float Radius = 1.75f, WallHeight = 2.3f;

    /// <summary>Half the doorway, as an angle round the wall.</summary>
    const float DoorAngle = 0.38f;

    public static readonly Paint[] TallTotem = [0xb05a32, 0x2f8a8a, 0xd8a040];
    public static readonly Paint[] ShortTotem = [0x2f7a86, 0xd8a040];

    static readonly Vector3 FireFoot = new(0.55f, 0, 3.55f);

    /// <summary>
    /// From here the fire lies at about 67 degrees; a turn of 48 leaves him facing between it and
    /// the visitor.
    /// </summary>
    public override Villager[] People => [new("Master", FireFoot + new Vector3(-1.05f, 0, -0.45f), 48, Attires.Master, Chores.Conjuring)];

    public override void Build(Yard yard)
    {
        var model = yard.Model;
        RaiseWall(model);
        Door(yard);
        Thatch(model);
        // Roof(0.5, 0.3) is a point on the front of the cone, at height 3.3. The window is brought
        // 0.25 forward from there to stand clear of the shingles.
        yard.At(Roof(0.5f, 0.3f) + new Vector3(0, 0.1f, 0.25f), 0, () => MoonWindow(yard));
        yard.BlueFire(FireFoot);
        model.StoneRing(FireFoot, 0.8f);
        model.Totem(new(-2.55f, 0, 2), TallTotem);
        model.Totem(new(2.45f, 0, 1.5f), ShortTotem);
        HangScrolls(model, new(-2.3f, 2.2f, 2.15f), new(-0.95f, 2.05f, 2.3f));
        model.Sign(new(1.05f, 2.05f, 2.6f), 0.85f, 0x24506a, ShopSigns.Star);
    }

    /// <summary>
    /// The power above 1 hollows the cone: halfway up the radius is about 1.21 instead of 1.4. The
    /// added 0.05 keeps the tip from shrinking to a point, and the squared term bends it 0.35 to
    /// the right while the eaves stay centred.
    /// </summary>
    static Vector3 Roof(float s, float t) =>
        Round((s - 0.5f) * MathF.Tau, (Radius + 0.95f) * MathF.Pow(1 - t, 1.22f) + 0.05f, 2.1f + 4 * t) + Vector3.UnitX * 0.35f * t * t;

    static void RaiseWall(Sculpture model)
    {
        const int Posts = 13;
        Vector3 Side(float s, float t) => Round(float.Lerp(DoorAngle, MathF.Tau - DoorAngle, s), Radius, WallHeight * t);

        // Twelve fields between 13 posts: each log covers a joint between fields, and the first
        // and last frame the doorway.
        model.Fields(Side, Posts - 1, 2, 0x9a7a5a);
        foreach (float s in Shaping.Steps(0, 1, Posts))
            model.Log(Side(s, 0), Side(s, 1), 0.13f, 0x8a6444, 5);
        // Scaling x and z by 1.08 takes the rope to radius 1.89, just outside the logs, whose
        // outer side is at 1.88.
        model.Rail(s => Side(s, 0.33f) * new Vector3(1.08f, 1, 1.08f), Posts - 1, 0.03f, 0.05f, Rope * 0.9f);
    }

    static void Door(Yard yard)
    {
        var model = yard.Model;
        var glow = new Shades(BlueLight * 0.7f, BlueLight * 0.3f);
        // A flat sheet between the two edges of the doorway. Dividing by 3f spreads the four rows
        // over 0, 1/3, 2/3 and 1; with integers the first three would all be 0.
        model.Fields(Wall(Round(-DoorAngle, Radius), Round(DoorAngle, Radius), WallHeight), 2, 4, (_, row) => glow[row / 3f].Glowing);
        // The mirrored tusks bow outward and end 0.16 apart, nearly closing an arch over the door.
        model.BothSides(
            () => model.Tusk(new(0.72f, -0.1f, Radius + 0.15f), new(1.05f, 1.5f, Radius + 0.4f), new(0.08f, 2.1f, 2.5f), 0.14f));
        yard.Shine(new(0, 1.3f, Radius + 0.7f), BlueLight, 5, Flicker.BlueFire, 0.25f);
    }

    static void Thatch(Sculpture model)
    {
        var tip = Roof(0, 1);
        model.Shingles(Roof, 17, 9, new(0x257072, 0x58b8a8), ragged: 0.5f);
        // The underside of the eaves. All points at t 1 fall together on the axis, and 1 - s
        // reverses the direction round the roof so that the sheet faces down.
        model.Fields((s, t) => Vector3.Lerp(Roof(1 - s, 0), Vector3.UnitY * WallHeight, t), 12, 1, DarkWood * 0.8f);
        // Both bands are lifted by 0.14 so that the shingles don't swallow them.
        foreach (float t in new[] { 0.46f, 0.74f })
            model.Rail(s => Roof(s, t) + Vector3.UnitY * 0.14f, 12, 0.07f, 0.05f, 0xe08a3a);

        model.Cone(tip - Vector3.UnitY * 0.2f, tip + new Vector3(0.12f, 0.75f, 0), 0.11f, DarkWood, 5);
        for (int feather = -1; feather <= 1; feather++)
            model.Quill(tip, tip + new Vector3(feather * 0.45f, 0.95f, 0.1f), Vector3.UnitX, feather == 0 ? FireLight : BlueLight, Ivory);
    }

    static void MoonWindow(Yard yard)
    {
        yard.Model.Disc(default, 0.3f, (BlueLight * 0.85f).Glowing, 8);
        // The hoop reaches in to 0.265, over the edge of the disc at 0.3, and has the same 8
        // sides, so no gap opens between them.
        yard.Model.Hoop(default, Vector3.UnitZ, 0.34f, 0.075f, Ivory, 8);
        yard.Shine(new(0, 0.2f, 0.8f), BlueLight * 0.5f, 2.6f, Flicker.BlueFire);
        yard.Glow(Vector3.UnitZ * 0.1f, BlueLight * 0.22f, 0.9f, Flicker.BlueFire);
    }

    static void HangScrolls(Sculpture model, Vector3 from, Vector3 to)
    {
        const int Columns = 4, Rows = 9;

        model.Cord(from, to, Rope, 0.018f);
        foreach (var (scroll, share) in Shaping.Steps(0.2f, 0.8f, 3).Index())
        {
            // Odd rows carry writing, always from column 1, and the noise sets where a line ends:
            // 0 gives one cell, 0.3 gives two and 0.6 three. It is keyed by row and scroll, so the
            // scrolls differ from each other.
            bool IsWritten(int column, int row) => row % 2 == 1 && column > 0 && column < 2 + 2 * Noise.Cell(row, scroll);
            var top = Vector3.Lerp(from, to, share);
            model.Cloth(top, new(0.32f, 0.85f), Columns, Rows, (column, row) => IsWritten(column, row) ? 0x9a6a4a : Ivory);
        }
    }
}
