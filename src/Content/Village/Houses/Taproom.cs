/*
 * Furnishes the tavern's inner room and gives it a camera and three people. Build raises the shell
 * first, then runs each large piece inside yard.At, so Hearth, Bar, RoundTable and CandleWheel
 * measure from their own foot at zero. RaiseWalls, StockShelves and the stumps use the room's
 * coordinates directly. TableFoot, BarFoot and Stumps tie the two together: People takes its
 * places from them, so moving a foot moves guests and furniture alike.
 */
using static Zelko.Content.VillageParts.Paints;
using static Zelko.Content.VillageParts.Facings;

namespace Zelko.Content.VillageParts;

/// <summary>The tavern from within: hearth, bar and a round table under a wheel of candles. It is open toward the camera.</summary>
sealed class Taproom : House
{
    const float HalfWidth = 4, Back = -2.6f, Front = 4.6f, Height = 3;

    static readonly Paint[] Drinks = [0xff9a3a, 0x5ad08a, 0xff5a4a, 0x58b8ff, 0xffd85a];
    /// <summary>
    /// Stumps is computed from this field, and static fields are set in the order they are written.
    /// It must stay above Stumps, or the seats would gather round the room's origin.
    /// </summary>
    static readonly Vector3 TableFoot = new(-0.35f, 0, 1.1f);
    static readonly Vector3 BarFoot = new(2.2f, 0, -1.05f);
    static readonly Vector3[] Stumps = [TableFoot + new Vector3(-1.1f, 0, -0.1f), TableFoot + new Vector3(1.1f, 0, 0)];

    public override Viewpoint? View => new(new(0.15f, 1.6f, 4.3f), new(-0.05f, 1.38f, -1.2f), 56);

    /// <summary>
    /// The host's place works out at z -1.8, in the gap between the counter, which ends at -1.47,
    /// and the shelves, which begin at -2.2.
    /// </summary>
    public override Villager[] People =>
    [
        new("Host", BarFoot + new Vector3(-0.1f, 0, -0.75f), -10, Attires.Drinker, Chores.Serving),
        new("Explorer", Stumps[0], 80, new Outfits.Rourke(), Chores.Drinking),
        new("Knight", Stumps[1], -85, new Outfits.Brann(), Chores.Laughing),
    ];

    public override void Build(Yard yard)
    {
        RaiseWalls(yard.Model);
        yard.At(new(-2.15f, 0, Back + 0.8f), 0, () => Hearth(yard));
        yard.At(BarFoot, 0, () => Bar(yard));
        StockShelves(yard.Model);
        yard.At(TableFoot, 0, () => RoundTable(yard));
        yard.At(new(-0.2f, 2.35f, 0.6f), 0, () => CandleWheel(yard));
        yard.Window(new(-0.1f, 1.85f, Back + 0.08f), new(0.95f, 0.9f), 0x7a62b8, 0);
        yard.Shine(new(0.6f, 1.9f, 3), WarmLight * 0.7f, 6, Flicker.Lantern, 0.2f);
        foreach (var stump in Stumps)
            yard.Model.Log(stump, stump + Vector3.UnitY * 0.44f, 0.25f, 0x8a6040, 8);
    }

    static void RaiseWalls(Sculpture model)
    {
        // Here s runs from the left wall to the right and t from the open front to the back, so
        // Floor(0, 0) is (-4, 0, 4.6).
        Vector3 Floor(float s, float t) => new(HalfWidth * (2 * s - 1), 0, float.Lerp(Front, Back, t));
        Vector3[] corners = [Floor(0, 0), Floor(0, 1), Floor(1, 1), Floor(1, 0)];

        model.Fields(Floor, 20, 6, (board, length) => Paint.Matte(0x8a5c38) * Noise.Vary(board, (length + board) / 2, 0.12f));
        // Running t backward reverses the winding, so that the ceiling faces down into the room.
        model.Fields((s, t) => Floor(s, 1 - t) with { Y = Height }, 6, 5, DarkWood * 1.1f);
        // Four corners make three pairs: left, back and right. No pair closes the front, where the
        // camera stands.
        foreach (var (left, right) in corners.Zip(corners[1..]))
        {
            // Small fields, or the light would lie on the plaster in hard patches.
            model.Fields(Wall(left, right, Height), 18, 7, Plaster * 0.9f);
            model.Boards(Wall(left, right, 0.92f), 20, 1, Wood * 0.9f);
            model.Timbers(Wall(left with { Y = 0.95f }, right with { Y = 0.95f }, Height - 1), 5);
        }

        foreach (float t in Shaping.Steps(0.15f, 0.92f, 6))
            model.Beam(Floor(0, t) with { Y = Height - 0.14f }, Floor(1, t) with { Y = Height - 0.14f }, 0.12f, DarkWood * 1.2f);
    }

    static void Hearth(Yard yard)
    {
        const float MouthHeight = 1.25f, Mantel = 1.72f;

        var model = yard.Model;
        // The jambs reach 0.95 + 0.26 = 1.21 to either side, which is the lintel's half width. All
        // blocks end 0.8 behind the foot, and Build sets the foot 0.8 before the back wall, so the
        // masonry meets it without a gap.
        Patch[] walls =
        [
            .. Walls(new(-0.95f, 0, -0.4f), 0.26f, 0.4f, MouthHeight),
            .. Walls(new(0.95f, 0, -0.4f), 0.26f, 0.4f, MouthHeight),
            .. Walls(new(0, MouthHeight, -0.4f), 1.21f, 0.4f, Mantel - MouthHeight),
            .. Walls(new(0, Mantel, -0.5f), 0.85f, 0.3f, Height - Mantel),
        ];
        foreach (var wall in walls)
            model.Stones(wall, Granite, stoneWidth: 0.48f);

        model.Box(new(0, MouthHeight / 2, -0.65f), new(0.7f, MouthHeight / 2, 0.02f), 0x3a2420);
        model.Box(new(0, Mantel, -0.1f), new(1.35f, 0.07f, 0.25f), Wood);
        model.Pole(new(-0.45f, 0.1f, -0.1f), new(0.45f, 0.16f, -0.25f), 0.09f, DarkWood);
        model.Add(Trophies.Skull(), Plan.Placement(new(0, 2.45f, -0.15f), 0.34f, 0.35f));
        model.BothSides(() => model.Mug(new(1, Mantel + 0.07f, 0)));
        yard.Fire(new(0, 0.15f, -0.25f), FireLight, 2);
        // The lamp hangs one unit before the masonry, because jambs and lintel would shade much of
        // the room from a lamp among the flames.
        yard.Shine(new(0, 1, 1), FireLight * 1.7f, 6.5f, Flicker.Fire, 0.7f);
    }

    static void Bar(Yard yard)
    {
        const float Top = 1.12f;

        var model = yard.Model;
        foreach (var wall in Walls(default, 1.65f, 0.3f, Top - 0.1f))
            model.Boards(wall, 11, 1, Wood * 1.1f);
        // The slab's upper side lies exactly at Top, where mugs and barrel stand, and its
        // underside laps 0.02 over the boards.
        model.Box(new(0, Top - 0.06f, 0), new(1.78f, 0.06f, 0.42f), PaleWood);
        model.Barrel(new(1.35f, Top, 0), 0.22f);
        foreach (float x in Shaping.Steps(-1.15f, 0.85f, 3))
        {
            model.Mug(new(x + 0.1f, Top, 0.2f));
            model.Tripod(new(x, 0, 0.9f), 0.22f, 0.62f, 0.1f, Wood);
            model.Rod(new(x, 0.62f, 0.9f), new(x, 0.7f, 0.9f), 0.21f, Scarlet);
        }

        yard.BothSides(() => yard.Lantern(new(0.85f, 2.15f, 0.45f), WarmLight, 1.4f, cord: 0.55f));
    }

    static void StockShelves(Sculpture model)
    {
        foreach (var (shelf, height) in Shaping.Steps(1.25f, 2.3f, 3).Index())
        {
            var middle = new Vector3(BarFoot.X, height, Back + 0.25f);
            model.Box(middle, new(1.55f, 0.03f, 0.15f), Wood);
            // Slots are numbered before the gaps are taken out, so an empty slot does not shift
            // the colours of the bottles after it.
            foreach (var (place, x) in Shaping.Steps(-1.35f, 1.35f, 11).Index().Where(slot => Noise.Cell(slot.Index, shelf) > 0.12f))
            {
                // On shelf 1, place 2 gives (4 + 1) % 5 = 0, the first drink, and it glows because
                // (2 + 1) % 3 is 0. Place 3 gives drink 2 and stays dull.
                var drink = Drinks[(place * 2 + shelf) % Drinks.Length];
                model.Bottle(middle + new Vector3(x, 0.03f, 0), 0.065f, (place + shelf) % 3 == 0 ? (drink * 0.62f).Glowing : drink * 0.8f);
            }
        }
    }

    static void RoundTable(Yard yard)
    {
        const float Top = 0.8f;

        var model = yard.Model;
        model.Log(default, Vector3.UnitY * (Top - 0.05f), 0.13f, Wood, 7);
        model.Rod(Vector3.UnitY * (Top - 0.07f), Vector3.UnitY * Top, 0.74f, PaleWood, 12);
        model.Bowl(new(0.1f, Top, 0.35f), 0.2f, PaleWood * 0.6f, 0xd8882a);
        model.Bottle(new(-0.15f, Top, -0.3f), 0.07f, Drinks[1] * 0.6f);
        yard.Candle(Vector3.UnitY * Top, 0.8f);
    }

    static void CandleWheel(Yard yard)
    {
        const float Radius = 0.62f;

        yard.Model.Hoop(default, Vector3.UnitY, Radius, 0.065f, Wood);
        foreach (var candle in Outlines.Round(Vector3.UnitY * 0.05f, Radius, 5))
        {
            // The cords meet 0.6 above the wheel. Build hangs it at 2.35, so they end at 2.95,
            // just under the ceiling at 3.
            yard.Model.Cord(candle * 0.9f, Vector3.UnitY * 0.6f, Iron);
            yard.Candle(candle);
        }

        // Below the hoop, the lamp throws no shadow of the wheel onto the table.
        yard.Shine(Vector3.UnitY * -0.25f, WarmLight * 1.5f, 6, Flicker.Lantern, 0.2f);
    }
}
