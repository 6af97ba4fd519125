using static Zelko.kSignState;

namespace Zelko;

// The camp's lists: what the player owns, and which of it is carried or worn.
public sealed partial class VUIDataServer
{
    /// <summary>The level at which an active skill takes its co-op form, which is its last.</summary>
    public const int CoopSkillLevel = 2;

    static VUIEquipInfo? CampHunters()
    {
        if (m_DataCenter.GetCharacter(m_DataCenter.CurCharID) == null)
            return null;

        var hunters = Shelves.m_ltCharacter.Select(CampHunter).OfType<VUIPopupInfo>().ToList();
        return new VUIEquipInfo { roles_list = hunters, role = Find(hunters, m_DataCenter.CurCharID) };
    }

    static VUIPopupInfo? Find(List<VUIPopupInfo>? entries, int id) => entries?.Find(entry => entry.texture_id == id);

    static VUIPopupInfo? CampHunter(int id)
    {
        if (m_DataCenter.GetCharacter(id) is not { nLevel: not iDataCenter.NotBought } saved
            || m_GameData.GetCharacterInfo(id, 1) is not { } first)
            return null;

        var look = new VUICharacterAttribute();
        look.SetLook(first.nModel, Outfit.Of(m_DataCenter).On(first));
        return new VUIPopupInfo(id, first.sName, first.sDesc)
        {
            value = saved.nExp,
            level = saved.nLevel,
            m_PopupType = PopupType.Roles,
            m_CharacterAttribute = look,
            m_MarkType = MarkOf(App.CheckCharacterSignState(NeverLookWhenPurchase, id)),
        };
    }

    static VUIEquipInfo? CampSkills()
    {
        if (CurrentHunter() is not (var saved, var row))
            return null;

        var loadout = new VUIEquipInfo
        {
            skill = ActiveSkillEntry(row.nSkill, ActiveSkillLevel(row.nSkill)),
            skill_list = [.. PassiveSkillsOf(saved.nID).Select(PassiveSkillEntry).OfType<VUIPopupInfo>()],
        };
        for (int slot = 0; slot < loadout.arrSkill.Length; slot++)
            loadout.SetSkill(slot, Find(loadout.skill_list, m_DataCenter.GetSelectPassiveSkill(saved.nID, slot)));
        return loadout;
    }

    static int ActiveSkillLevel(int id)
    {
        int level = 1;
        m_DataCenter.GetSkill(id, ref level);
        return level;
    }

    static VUIPopupInfo? ActiveSkillEntry(int id, int level) => m_GameData.GetSkillInfo(id, level) is { } row
        ? new VUIPopupInfo(id, row.sName, row.sDesc) { m_PopupType = PopupType.Skills01, duoren_skill = level == CoopSkillLevel }
        : null;

    static VUIPopupInfo? PassiveSkillEntry(int id)
    {
        if (m_GameData.GetSkillInfo(id, m_DataCenter.GetPassiveSkillData().GetValueOrDefault(id)) is not { nType: kSkillType.Passive } row)
            return null;

        return new VUIPopupInfo(id, row.sName, row.sDesc)
        {
            m_PopupType = PopupType.Skills,
            m_MarkType = MarkOf(App.CheckSkillSignState(NeverLookWhenPurchase, id)),
        };
    }

    static VUIEquipInfo CampGear()
    {
        var loadout = new VUIEquipInfo
        {
            m_GotoEquip_PopupType = (PopupType)m_GameState.m_nGotoEquip_PopupType,
            m_nLastBought = m_GameState.m_nLastBought,
        };
        m_GameState.m_nGotoEquip_PopupType = NoID;

        var weapons = m_DataCenter.GetWeaponData().Select(held => WeaponEntry(held.Key, held.Value)).OfType<VUIPopupInfo>().ToList();
        var parts = m_DataCenter.GetAvatarData().Select(held => PartEntry(held.Key, held.Value)).OfType<VUIPopupInfo>().ToList();
        foreach (var entry in weapons.Concat(parts))
            loadout.ListOf(entry.m_PopupType)?.Add(entry);

        for (int slot = 0; slot < loadout.arrWeapon.Length; slot++)
            loadout.SetWeapon(slot, Find(weapons, m_DataCenter.GetSelectWeapon(slot)));
        PlaceWornParts(loadout, parts);
        return loadout;
    }

    static void PlaceWornParts(VUIEquipInfo loadout, List<VUIPopupInfo> parts)
    {
        var save = m_DataCenter;
        int[] worn =
        [
            save.AvatarHead, save.AvatarUpper, save.AvatarLower, save.AvatarWrist,
            save.AvatarHeadup, save.AvatarNeck, save.AvatarBadge, save.AvatarStone,
        ];
        foreach (var part in worn.Select(id => Find(parts, id)).OfType<VUIPopupInfo>())
            if (part.IsArmor())
                loadout.SetArmor(part.m_PopupType - PopupType.Armor_Head, part);
            else
                loadout.SetAccessory(part.m_PopupType - PopupType.Accessory_Halo, part);
    }

    static VUIPopupInfo? WeaponEntry(int id, int level)
    {
        if (m_GameData.GetWeaponInfo(id, level) is not { } row)
            return null;

        int knockBack = row.Effects(kSkillFunc.BeatBack).FirstOrDefault().Y;
        return new VUIPopupInfo(id, row.sName)
        {
            weapon_attribute = new VUIWeaponAttribute(
                (int)row.fDamage, row.fShootSpeed, row.BlastRadius(), knockBack, row.nCapacity, row.CalcDPS()),
            m_PopupType = row.Slot(),
            m_MarkType = MarkOf(App.CheckWeaponSignState(NeverLookWhenPurchase, id)),
        };
    }

    static VUIPopupInfo? PartEntry(int id, int level)
    {
        if (m_GameData.m_AvatarCenter.Get(id) is not { } part || part.Get(level) is not { } row)
            return null;

        return new VUIPopupInfo(id, part.m_sName, row.sDesc)
        {
            armor_accessory_attribute = new VUIArmorAttribute(row.Property(kProEnum.Protect)),
            m_sIcon = part.m_sIcon,
            m_PopupType = part.Kind().Slot(),
            m_MarkType = MarkOf(App.CheckAvatarSignState(NeverLookWhenPurchase, id)),
        };
    }
}
