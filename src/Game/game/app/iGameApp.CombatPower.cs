namespace Zelko;

// One number for the strength of the current character with all that they carry and wear.
public partial class iGameApp
{
    const float PowerPerAccessoryLevel = 500;
    const float PowerPerArmour = 5;
    const float PowerPerCharacterLevel = 10;
    const float DamageOrLifePerPower = 10;
    const float PassiveLevelBonus = 1.5f / 10;

    static readonly int[] s_arrCarrySlot = [0, 1, 2];

    public int CalcCombatPower()
    {
        if (Save.GetCharacter(Save.CurCharID) is not { } character)
            return 1;

        int[] armourParts = [Save.AvatarHead, Save.AvatarUpper, Save.AvatarLower, Save.AvatarWrist];
        int[] accessories = [Save.AvatarHeadup, Save.AvatarNeck, Save.AvatarBadge];
        float damagePerSecond = s_arrCarrySlot.Select(Save.GetSelectWeapon).Sum(id => HeldWeapon(id)?.CalcDPS() ?? 0);
        int stoneLife = PropertyValues(Save.AvatarStone, kProEnum.HPMax).FirstOrDefault();
        int armour = armourParts.SelectMany(id => PropertyValues(id, kProEnum.Protect)).Sum(MyUtils.Low32);
        int accessoryLevels = accessories.Sum(id => LevelOf(Save.GetAvatar, id) ?? 0);
        int passiveLevels = s_arrCarrySlot.Sum(slot => LevelOf(Save.GetPassiveSkill, Save.GetSelectPassiveSkill(character.nID, slot)) ?? 0);

        float power = PowerPerAccessoryLevel * accessoryLevels + PowerPerArmour * armour
            + (damagePerSecond + stoneLife) / DamageOrLifePerPower + PowerPerCharacterLevel * character.nLevel;
        return Math.Max(1, (int)((1 + passiveLevels * PassiveLevelBonus) * power));
    }

    CWeaponInfoLevel? HeldWeapon(int id) => m_GameData.GetWeaponInfo(id, LevelOf(Save.GetWeaponLevel, id) ?? 0);

    /// <summary>The Y values of those effects of a held avatar item that change an attribute.</summary>
    IEnumerable<int> PropertyValues(int avatarID, kProEnum attribute)
    {
        if (LevelOf(Save.GetAvatar, avatarID) is not { } level || m_GameData.m_AvatarCenter.Get(avatarID, level) is not { } row)
            yield break;

        foreach (var (function, x, y) in row.arrFunc.Zip(row.arrValueX, row.arrValueY))
            if (function == kSkillFunc.Property && MyUtils.Low32(x) == (int)attribute)
                yield return y;
    }
}
