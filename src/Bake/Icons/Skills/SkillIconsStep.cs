using Zelko.Content;
using static Zelko.Bake.SkillMark;
using static Zelko.Bake.SkillSigns;

namespace Zelko.Bake;

/// <summary>Paints the atlas of skills.</summary>
sealed class SkillIconsStep : IconStep
{
    const int Cream = 0xfff0d0, Silver = 0xdfe8ee, Gold = 0xf6b732, Red = 0xf4503e, Ice = 0x9fe4ff, Brown = 0x8a5028, Iron = 0x4a5560;

    static readonly Vector2[] Square = Polygon.Hewn(CellFrames.Side, CellFrames.Side, 3);

    static readonly Dictionary<string, SkillPicture> Active = new()
    {
        ["kuangbao"] = new("attack", Signs.All["flame"], 0xffb32c, Cream),
        ["chongfeng"] = new("speed", Rush, Cream),
        ["zhiliao"] = new("life", Signs.All["plus"], 0xf4fff0),
        ["dunxing"] = new("loot", BlindEye, 0x8fd8e8, 0x34285a),
        ["huti"] = new("guard", RimmedShield, Ice, Gold),
    };

    static readonly Dictionary<int, SkillPicture> Passive = new()
    {
        [1001] = new("attack", Fist, 0xf8c08c, Brown, Stronger),
        [1002] = new("guard", RimmedShield, Silver, 0x94a4b2, Stronger),
        [1003] = new("life", Signs.All["heart"], Red, Mark: Stronger),
        [1004] = new("speed", Boot, 0xa85c2c, Cream, Stronger),
        [1005] = new("attack", Signs.All["target"], Cream, Gold, Critical),
        [1006] = new("loot", Trinkets.Coin, Gold, Mark: More),
        [1007] = new("attack", Rifle, Silver, 0xe0a050, Stronger),

        [2001] = new("attack", Sword, Silver, Gold, Stronger),
        [2002] = new("attack", Signs.All["flame"], 0xff9a2a, 0xffe86a, Stronger),
        [2003] = new("guard", RimmedShield, Gold, Silver, Stronger),
        [2004] = new("life", Signs.All["heart"], Red, Mark: OverTime),
        [2005] = new("speed", Hammer, Silver, Iron, Faster),
        [2006] = new("craft", Signs.All["bullet"], 0xe08a54, Mark: More),
        [2007] = new("attack", Eye, 0xff7a2a, Mark: Critical),
        [2008] = new("loot", Signs.All["bag"], 0xd09a54, Mark: More),
        [2009] = new("speed", Signs.All["clock"], Red, Mark: Faster),

        [3001] = new("attack", Crossbow, Cream, 0xe0a050, Stronger),
        [3002] = new("guard", Snowflake, 0xd8f4ff, Mark: Guarding),
        [3003] = new("attack", Rocket, Silver, 0x3fb9d3, Stronger),
        [3004] = new("life", Signs.All["heart"], 0xffc8c0, Mark: OverTime),
        [3005] = new("speed", Wing, Cream, Red, Stronger),
        [3006] = new("loot", Trinkets.Chest, 0xa8642c, Gold, More),
        [3007] = new("attack", Signs.All["skull"], Cream, Mark: Critical),
        [3008] = new("speed", Signs.All["clock"], 0x3fb9d3, Mark: Faster),
        [3009] = new("life", Signs.All["plus"], 0xf4fff0, Mark: Stronger),

        [4001] = new("attack", Signs.All["slash"], Cream, Mark: Stronger),
        [4002] = new("attack", Signs.All["drop"], 0x9be23a, Mark: Critical),
        [4003] = new("life", Signs.All["drop"], 0x6ad0ff, Mark: OverTime),
        [4004] = new("guard", RimmedShield, 0xd8823a, Cream, Stronger),
        [4005] = new("craft", Paw, Cream, Mark: OverTime),
        [4006] = new("loot", Signs.All["trophy"], Gold, Mark: More),
        [4007] = new("craft", Signs.All["bullet"], Red, Mark: OverTime),
        [4008] = new("speed", Bolt, 0xc8f4ff, Mark: Stronger),

        [5001] = new("attack", Signs.All["target"], 0xffd86a, Cream, Critical),
        [5002] = new("attack", Shells, 0x3fb9d3, Mark: Stronger),
        [5003] = new("life", Signs.All["heart"], Silver, Mark: Stronger),
        [5004] = new("life", Signs.All["flame"], 0xff9a2a, 0xffe86a, OverTime),
        [5005] = new("speed", Boot, 0x2f8a7c, Cream, Stronger),
        [5006] = new("loot", Eye, 0x3fb9d3, Mark: More),
        [5007] = new("guard", RimmedShield, Ice, Gold, OverTime),
        [5008] = new("craft", Shells, Red, Mark: More),
        [5009] = new("attack", Signs.All["star"], 0xffd84a, Mark: Stronger),
    };

    public override string Name => "skills";

    protected override string[] OwnSources => ["src/Bake/Icons/Skills"];

    public override void Run(BakeOutput output)
    {
        (string Name, SkillPicture Picture, Vector2[] Outline)[] icons =
        [
            .. Active.Select(skill => (skill.Key, skill.Value with { Radiant = true }, CellFrames.Tile)),
            .. Active.Select(skill => (skill.Key + "2", skill.Value with { Radiant = true }, Square)),
            .. Passive.Select(skill => ($"passiveskill_{skill.Key}", skill.Value, CellFrames.Tile)),
        ];
        var frames = icons.AsParallel().AsOrdered().Select(icon => icon.Picture.Paint(icon.Name, icon.Outline));
        AtlasWriter.Write(output, InterfaceArt.SkillsPath, [.. frames]);
    }
}
