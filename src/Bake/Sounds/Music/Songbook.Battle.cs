using static Zelko.Bake.Drums;

namespace Zelko.Bake;

// The battle's music: three strengths of one piece, and the bosses' own.
static partial class Songbook
{
    const string DorianBridgeChords = "4:16 4:8 1:8 2:16 4:8 5:8 4:16 7:16 4:16 5:16";
    const string BattleRun = "1:2 1 1 3 1 1 5 3";
    const string BattleFigure = "0-.2-.1-0-.2-.3-";

    const string Menace = "1:6 5:2 7:4 6:4 | 4:4 5:4 2:8 | 1:6 5:2 7:4 8:4 | 6:8 4:8 | "
        + "1:6 5:2 7:4 6:4 | 4:4 5:4 2:8 | 8:6 7:2 6:4 3:4 | 2:8 1:8";

    const string MenaceChords = "1:12 6:4 1:8 2:8 1:8 7:8 6:8 2:8 1:12 6:4 1:8 2:8 6:16 2:8 1:8";
    const string Downfall = "8:12 7:4 | 6:12 7:4 | 8:8 6:8 | 5:16 | 8:12 9:4 | 10:8 9:8 | 9:8 7:8 | 6:16";
    const string DownfallChords = "6:16 2 4 1 6 7 2 2";

    static Score BattleGround() => new Score(138, MusicalScale.Dorian, "1:16 1 7 4 1 3 7 5", VerseChords, DorianBridgeChords, VerseChords)
        .Figure(Bass with { Db = -4 }, .., 2, "0-----0-----0-2-")
        .Beat(HandEdge, .., -11, "..o.o..o.oo.o.oo", 0.36)
        .Beat(HandSlap, .., -10, "....x...", 0.45)
        .Beat(Shaker, .., -20, "x.o.x.o.x.o.x.oo", 0.72);

    static Score Stalk() => BattleGround()
        .Run(LowStrings with { Db = -8 }, .., 3, BattleRun)
        .Figure(Marimba with { Db = -5 }, .., 4, BattleFigure)
        .Sing(Flute with { Db = -3 }, 8, 5, $"{Call} | .:32 | {Call}")
        .Sing(Flute with { Db = -3 }, 24, 5, Verse)
        .Pad(Strings, 16.., 62)
        .Beat(GreatDrum, .., -6, "x...........o...");

    static Score Fight() => BattleGround()
        .Run(LowStrings with { Db = -6 }, .., 3, BattleRun)
        .Figure(Marimba with { Db = -9 }, .., 4, BattleFigure)
        .Sing(Horn with { Db = 1, Force = 0.9 }, 8, 4, Verse)
        .Sing(Horn with { Db = 0, Force = 0.9 }, 16, 4, Bridge)
        .Sing(Horn with { Db = 1, Force = 0.95 }, 24, 4, Verse, ornaments: true)
        .Pad(Strings with { Db = -9 }, .., 64)
        .Beat(GreatDrum, .., -3, "x.....x.....x.o.")
        .Beat(FieldDrum, .., -10, "..o.x..o..o.x.oo", 0.55)
        .Fill(Tom, [7], -6, "........x.xxx.xx", 0.35)
        .Fill(Tom, [15], -6, "....x.x.x.xxx.xx", 0.35)
        .Fill(Tom, [23], -6, "x.x.x.x.xxxxx.xx", 0.35)
        .Fill(Cymbal, [8, 24], -14.5);

    static Score Onslaught() => Fight()
        .Figure(Trombone with { Db = -4 }, .., 3, "0--...0--...2-2-")
        .Pad(Choir, 8.., 66)
        .Run(Violins, 8.., 5, "1:1 1 3 1 5 1 3 1")
        .Beat(GreatDrum, .., -5, "..x..x..x..xx.xx", 0.4)
        .Beat(Tom, .., -9, "x..x..x.x..x..xx", 0.65)
        .Beat(Kettledrum, .., -6, "x...............")
        .Fill(Cymbal, [0, 16], -13.5)
        .Fill(CymbalSwell, [23], -16);

    static Score Boss()
    {
        const string Tread = "0-----0-----0-2-";
        var horn = Horn with { Db = 0, Force = 0.95 };
        return new Score(152, MusicalScale.Phrygian, "1:16 1 2 1", MenaceChords, DownfallChords, MenaceChords, DownfallChords)
            .Run(LowStrings with { Db = -4, Force = 0.95 }, .., 3, "1:1 1 1 . 1 1 2 . 1 1 . 1 4:2 2")
            .Figure(Trombone, ..4, 3, "0-----0-----0---")
            .Sing(Trombone with { Db = 1 }, 4, 3, Menace)
            .Figure(Trombone, 12..20, 3, Tread)
            .Sing(Trombone with { Db = 1 }, 20, 3, Menace)
            .Figure(Trombone, 28.., 3, Tread)
            .Sing(horn, 12, 4, $"{Downfall} | {Menace} | {Downfall}")
            .Pad(Choir with { Db = -5 }, 4.., 62, bareFifths: true)
            .Run(Violins with { Db = -9 }, 12.., 5, "1:1 1 3 1 1 3 1 5")
            .Beat(GreatDrum, .., -1, "x..x..x.", roomDb: -9)
            .Beat(Tom, .., -7, "..o..o.xo..o.xxx", 0.32)
            .Beat(Kettledrum, .., -4, "x.......")
            .Beat(FieldDrum, 4.., -11, "....x..o....x.oo", 0.6)
            .Beat(WoodBlock, 4.., -17, "x..x..x...x..x..", 0.22)
            .Fill(Cymbal, [0, 4, 12, 20, 28], -13)
            .Fill(CymbalSwell, [2, 18], -15, ".............x..");
    }
}
