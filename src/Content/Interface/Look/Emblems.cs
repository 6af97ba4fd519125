/*
 * Gives interface frames readable constants in place of their literal names. Each string must
 * match the atlas exactly, since Pieces.Icon looks a frame up by name and assumes square
 * proportions when it finds none.
 */
namespace Zelko.Content;

/// <summary>The frames whose names the game fixes, by what they show.</summary>
public static class Emblems
{
    public const string Coin = "title_jingbi";
    public const string Crystal = "title_shuijing";
    public const string Star = "shenjixingxing1";
    public const string EmptyStar = "shenjixingxing2";
    public const string Skull = "furenwu_1";
    public const string Heart = "furenwu_2";
    public const string Shield = "furenwu_3";
    public const string EggMission = "furenwu_4";
    public const string Slash = "furenwu_5";
    public const string Lock = "furenwu_6";
    public const string Egg = "dan";
    public const string Chest = "baoxiang";
}
