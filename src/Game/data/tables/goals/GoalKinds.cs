namespace Zelko;

/// <summary>The events that advance achievements.</summary>
public static class kAchievementType
{
    public const int None = 0;
    public const int Character_Level = 1;
    public const int SceneCompleted = 2;
    public const int GetPassiveSkill = 3;
    public const int GetWeapon = 4;
    public const int Kill_Number = 5;
    public const int Kill_Number_RARE_TYPE = 6;
    public const int StealItem = 7;
    public const int DefenceWave = 8;
    public const int GainGoldInStage = 9;
    public const int UpgradeSkillCount = 10;
    public const int UpgredeWeaponCount = 11;
    public const int WinGameCount = 12;
    public const int ConsumeCrystalCount = 13;
    public const int GainMaterialCount = 14;
}

/// <summary>What a step of an achievement pays.</summary>
public static class kAchievementRewardType
{
    public const int None = 0;
    public const int Gold = 1;
    public const int Crystal = 2;
}

/// <summary>How far an achievement has come.</summary>
public static class kAchievementState
{
    public const int None = 0;
    public const int Normal = 1;
    public const int Compeleted_WaitSubmit = 2;
    public const int Compeleted_Submited = 3;
    public const int Compeleted_All = 4;
}

/// <summary>What earns a title.</summary>
public static class kTitleConditionType
{
    public const int None = 0;
    public const int HunterLvl = 1;
    public const int CombatPower = 2;
    public const int Gold = 3;
    public const int Crystal = 4;
    public const int MVP = 5;
    public const int Admire = 6;
    public const int ReviveInCoop = 7;
    public const int SceneProccess = 8;
    public const int KillMonster = 9;
    public const int DeadInCoop = 10;
}
