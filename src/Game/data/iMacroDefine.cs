/*
 * Gathers the constants that the game shares and the few values that can change at run time. The
 * constants are fixed at compile time, while the co-op address and factors live in one shared
 * ServerValues object. The ref properties hand out its fields directly, so the same name serves
 * for reading and for assigning. ForgetCoopFactors swaps the whole group of factors for a new one
 * with the initial values.
 */
namespace Zelko;

/// <summary>The limits, intervals, factors and addresses that the whole game shares.</summary>
public static class iMacroDefine
{
    public const string sGameVersion = ServerFiles.GameVersion;
    public const int CarryPassiveSkillMax = 3;
    public const int CarryWeaponMax = 3;
    public const int SkillFuncMax = 3;
    public const int SkillLimitMax = 3;
    public const int SkillNum = 1;
    public const int SkillPassiveNum = 3;
    public const int BuffFuncMax = 3;
    public const int BuffNumMax = 10;
    public const int FuncMaxNum = 3;
    public const int MeleeDis = 5;
    public const float MeleeAngle = 15;
    /// <summary>
    /// The cosine of MeleeAngle taken in degrees: cos 15° = 0.9659258. A constant cannot call a
    /// maths function, so the two must be changed together; 10° would need 0.9848078.
    /// </summary>
    public const float MeleeAngleCos = 0.9659258f;
    public const int NetRoomMaxNumber = 2;
    public const float SlipRateWidth = 0.002f;
    public const float SlipRateHeight = 0.01f;
    public const int GainMaterialFromGameMax = 8;
    public const int GainMaterialFromTaskMax = 2;
    /// <summary>
    /// 24 * 60 * 60 = 86400.
    /// </summary>
    public const int SecondsOneDay = 86400;
    public const float ReloginInBackgroundTime = 15;
    public const float LoginGameServerTimeout = 30;
    /// <summary>
    /// The dot is part of the value, so it is appended to a bare name.
    /// </summary>
    public const string SaveExpandedName = ".txt";
    public const float RankInfo_RefreshTime = 10;
    public const float RankInfoFriends_RefreshTime = 10;
    public const float Photo_RefreshTime = 30;
    public const float NameCard_RefreshTime = 10;
    public const string path_model_root = "Artist/Model/CharacterAvatar/Model";
    public const string path_texture_root = "Artist/Model/CharacterAvatar/Texture";
    public const string path_effect_root = "Artist/Effect/Skill/halo";

    /// <summary>What the login and the server configuration may replace while the game runs.</summary>
    sealed class ServerValues
    {
        public string CoopDataUrl = "";
        public CoopFactors Coop = new();
    }

    /// <summary>
    /// A class of its own, so that one assignment resets all the factors. A factor added here with
    /// an initial value is covered by the reset without further code.
    /// </summary>
    sealed class CoopFactors
    {
        public float MonsterLife = 2;
        public float MonsterDamage = 2;
        public float MonsterPowerStep = 1;
        public float MonsterGold = 2;
        public float MonsterExp = 2;
        public float MonsterRewardStep = 1;
        public float StageGold = 1;
        public float StageExp = 1;
        public float StageRewardStep = 1;
    }

    public static string BundleID => BuildSettings.BundleID;
    public static string AddressForItunes => BuildSettings.StorePage;
    public static string CompanyAccountURL => AccountServer.Address;

    /// <summary>
    /// Returns a reference to the field, so assigning to the property changes the shared value at
    /// once. ForgetCoopFactors leaves this address alone.
    /// </summary>
    public static ref string ServerUrl_CoopData => ref Server.CoopDataUrl;
    /// <summary>
    /// Each access goes through the current Coop object. A ref local kept across ForgetCoopFactors
    /// would still point into the old object, and writes to it would no longer reach the game.
    /// </summary>
    public static ref float m_fMonsterPower_Life => ref Server.Coop.MonsterLife;
    public static ref float m_fMonsterPower_Damage => ref Server.Coop.MonsterDamage;
    public static ref float m_fMonsterPower_Lvl => ref Server.Coop.MonsterPowerStep;
    public static ref float m_fMonsterReward_Gold => ref Server.Coop.MonsterGold;
    public static ref float m_fMonsterReward_Exp => ref Server.Coop.MonsterExp;
    public static ref float m_fMonsterReward_Lvl => ref Server.Coop.MonsterRewardStep;
    public static ref float m_fStageReward_Gold => ref Server.Coop.StageGold;
    public static ref float m_fStageReward_Exp => ref Server.Coop.StageExp;
    public static ref float m_fStageReward_Lvl => ref Server.Coop.StageRewardStep;

    static ServerValues Server => Single<ServerValues>.Instance;

    /// <summary>Gives the co-op factors their first values again.</summary>
    public static void ForgetCoopFactors() => Server.Coop = new();
}
