namespace Zelko;

/// <summary>The codes of the actions that the collection server records.</summary>
public static class kEnumCollect
{
    public const int register = 1;
    public const int login = 2;
    public const int online = 4;
    public const int crystalconsume = 5;
    public const int goldconsume = 6;
    public const int passlevel = 7;
    public const int revive = 8;
    public const int leavegame = 9;
    public const int entercoop = 10;
    public const int quitcoop = 11;
    public const int challeageboss = 12;
    public const int hunterlevel = 13;
    public const int charlevel = 14;
}

/// <summary>The kinds of spending, as the collection server names them.</summary>
public static class kEnumConsume
{
    public const string buyweapon = "buyweapon";
    public const string upgradeweapon = "upweapon";
    public const string buyavatar = "buyavatar";
    public const string upgradeavatar = "upavatar";
    public const string buyequip = "buyequip";
    public const string upgradeequip = "upequip";
    public const string unlockskill = "unlockskill";
    public const string buyskill = "buyskill";
    public const string upgradeskill = "upskill";
    public const string unlockcharacter = "unlockcharacter";
    public const string buycharacter = "buycharacter";
    public const string buymaterials = "exchange";
    public const string buybullet = "buybullet";
    public const string revive = "rel";
    public const string buygold = "exgold";
    public const string buystash = "buystash";
}
