using static Zelko.Bake.Drums;

namespace Zelko.Bake;

/// <summary>The music. One call binds it all: key note, fifth, seventh, sixth; fourth, fifth.</summary>
/// <remarks>The call has no third, so it lives in every mode.</remarks>
static partial class Songbook
{
    const string Call = "1:6 5:2 7:4 6:4 | 4:4 5:12";
    const string Verse = $"{Call} | 1:6 5:2 7:4 8:4 | 6:4 5:4 4:8 | {Call} | 8:6 7:2 6:4 4:4 | 5:4 2:4 1:8";
    const string VerseChords = "1:12 4:4 5:16 1:8 7:8 4:8 7:8 1:12 4:4 5:16 4:16 5:8 1:8";

    const string Bridge = "6:4 8:4 10:6 9:2 | 8:4 6:4 5:8 | 4:4 6:4 8:6 7:2 | 6:4 4:4 5:8 | "
        + "6:4 8:4 10:6 9:2 | 11:6 10:2 9:8 | 8:6 7:2 6:4 5:4 | 7:8 5:8";

    const string BridgeChords = "6:16 4:8 1:8 4:16 2:8 5:8 6:16 7:16 4:16 5:16";
    const string TurnBackChords = "4:16 7 4 5";

    /// <summary>Three, three and two: the hunters' step.</summary>
    const string Groove = "0--2--1-3--2--1-0--2--1-4--3--2-";

    static readonly ScorePart Flute = new(Instruments.Flute, Db: 0, Pan: 0.56, RoomDb: -7);
    static readonly ScorePart Horn = new(Instruments.Horn, -2, 0.4, -6);
    static readonly ScorePart Trombone = new(Instruments.Trombone, -3, 0.55, -8, Force: 0.85);
    static readonly ScorePart Marimba = new(Instruments.Marimba, -6, 0.3, -13);
    static readonly ScorePart Kalimba = new(Instruments.Kalimba, -5, 0.68, -10);
    static readonly ScorePart Bass = new(Instruments.Bass, -3, 0.5, -22);
    static readonly ScorePart Strings = new(Instruments.Strings, -11, 0.62, -7, Force: 0.55);
    static readonly ScorePart Violins = Strings with { Db = -8, Force = 0.9 };
    static readonly ScorePart LowStrings = new(Instruments.Strings, -7, 0.45, -12, Force: 0.8);
    static readonly ScorePart Choir = new(Instruments.Choir, -8, 0.5, -4);

    public static readonly OrderedDictionary<string, Func<Score>> All = new()
    {
        ["BGM_battle3"] = Onslaught,
        ["BGM_boss"] = Boss,
        ["BGM_theme"] = Village,
        ["BGM_battle2"] = Fight,
        ["BGM_Victory"] = Victory,
        ["BGM_battle1"] = Stalk,
        ["BGM_Fail"] = Defeat,
    };

    static Score Village() => new Score(104, MusicalScale.Mixolydian, "1:16 7 4 1", VerseChords, BridgeChords, VerseChords, TurnBackChords)
        .Figure(Marimba, ..12, 4, Groove)
        .Figure(Marimba, 12..20, 4, "0-.2.-3-.2-.1-2-")
        .Figure(Marimba, 20.., 4, Groove)
        .Figure(Bass, .., 2, "0-----2-..0-2---")
        .Sing(Kalimba, 0, 5, ".:16 | .:8 4:2 7:2 9:4 | .:16 | .:4 5:2 4:2 2:4 1:4")
        .Figure(Kalimba with { Db = -10 }, 12..20, 5, "..3...2...4.3...")
        .Sing(Kalimba, 28, 5, $"{Call} | 4:4 6:4 8:8 | 7:4 5:4 2:8", ornaments: true)
        .Sing(Flute, 4, 5, Verse)
        .Sing(Flute with { Db = -1 }, 12, 4, Bridge, ornaments: true)
        .Sing(Flute with { Db = -4 }, 20, 5, ".:8 8:4 8 | 7:8 9 | . 7:4 9 | 8:8 7 | . 8:4 8 | 7:8 9 | 8 6 | 7 5")
        .Sing(Horn with { Db = -7 }, 12, 3, "6:16 | 8:8 5 | 8:16 | 6:8 5 | 6:16 | 4 | 4 | 5")
        .Sing(Horn, 20, 4, Verse)
        .Pad(Strings, 8.., 62)
        .Beat(HandPalm, .., -5, "x.....x...x.....")
        .Beat(HandEdge, .., -9, "...o..o.o...o.oo", 0.42)
        .Beat(HandSlap, 4.., -11, "............x...", 0.45)
        .Beat(Shaker, 2.., -19, "x.oo", 0.7)
        .Beat(WoodBlock, 12..28, -17, "..x...x.....x...", 0.25)
        .Fill(HandEdge, [3, 11, 19, 27], -8, "........x.xxx.xx", 0.4);

    static Score Victory() => new Score(120, MusicalScale.Mixolydian, "1:16 4 7 1", VerseChords, BridgeChords, TurnBackChords)
        .Sing(Horn with { Db = 2, Force = 0.95 }, 0, 4, "1:3 1:1 1:4 5:8 | 6:6 5:2 4:8 | 7:6 5:2 7:4 9:4 | 8:16")
        .Sing(Horn with { Db = -3, Force = 0.9 }, 0, 4, "5,:3 5,:1 5,:4 1:8 | 4:6 1:2 1:8 | 4:6 2:2 4:4 4:4 | 5:16")
        .Sing(Horn with { Db = 0 }, 4, 4, Verse)
        .Sing(Flute with { Db = -2 }, 4, 5, Verse, ornaments: true)
        .Sing(Flute, 12, 4, Bridge, ornaments: true)
        .Sing(Horn with { Db = -1 }, 20, 4, "4:6 6:2 8:8 | 7:6 5:2 2:8 | 4:6 6:2 8:8 | 7:4 5:4 5:8")
        .Figure(Marimba, .., 4, Groove)
        .Figure(Kalimba with { Db = -9 }, 4.., 5, "..3...4.3...2...")
        .Figure(Bass, .., 2, "0-----2---0-2---")
        .Pad(Strings with { Db = -8 }, .., 64)
        .Beat(GreatDrum, .., -5, "x.....x...x.....")
        .Beat(HandEdge, .., -10, "...o..o.o...o.oo", 0.4)
        .Beat(HandSlap, .., -8, "....x...", 0.46)
        .Beat(Shaker, .., -18, "x.oo", 0.7)
        .Beat(FieldDrum, ..4, -11, "x..ox.oox..ox.xx", 0.55)
        .Fill(Kettledrum, [0, 1, 2, 3], -5)
        .Fill(Cymbal, [0, 4], -13);

    static Score Defeat() => new Score(66, MusicalScale.Aeolian, "1:16 6 4 5 | 1 3 6 7 | 4 1 6 5")
        .Pad(Strings with { Db = -5, Force = 0.4 }, .., 57)
        .Figure(Kalimba with { Db = -2 }, .., 4, "0---2---3---1---")
        .Figure(Bass with { Db = -5 }, .., 2, "0---------------")
        .Sing(Flute with { Db = -5, RoomDb = -5, Force = 0.5 }, 2, 5, "1:6 .:2 7,:4 6,:4 | 5,:12 .:4 | 1:6 5:2 7:4 5:4 | 5:4 7:4 3:8 | "
            + "1:6 3:2 6:8 | 5:8 2:8 | 4:6 2:2 1:8 | 3:4 2:4 1:8 | 1:8 3:8 | 2:16")
        .Sing(Horn with { Db = -6, RoomDb = 0, Force = 0.45 }, 4, 3, "5:16 5 8 7 8 8 8 7")
        .Beat(GreatDrum, .., -13, "x...............", roomDb: -4);
}
