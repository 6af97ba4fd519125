using static Zelko.VUIEvent.SceneEquipEventType;

namespace Zelko;

// The camp: changes of the loadout, each of which is saved at once, and the ways to the shops.
public sealed partial class VUIDataServer
{
    void VUIEvent_BackInfo_SceneEquip(object? sender, SendEvent_SceneEquip request)
    {
        var (kind, wparam, lparam, slotKind) = request;
        switch (kind)
        {
            case VUIEvent_TopBar: OpenCamp(); break;
            case VUIEvent_RoleSign: TellLoadout(kind, CampHunters()); break;
            case VUIEvent_SkillSign: TellLoadout(kind, CampSkills()); break;
            case VUIEvent_WeaponSign: TellLoadout(kind, CampGear()); break;
            case VUIEvent_RoleEquip: EquipHunter(wparam); break;
            case VUIEvent_SkillEquip when CanCarrySkill(lparam): CarrySkill(kind, wparam, lparam); break;
            case VUIEvent_SkillUnEquip: CarrySkill(kind, wparam, iDataCenter.EmptySlot); break;
            case VUIEvent_SkillExchange: SwapSkills(wparam, lparam); break;
            case VUIEvent_WeaponEquip: EquipItem(slotKind, wparam, lparam); break;
            case VUIEvent_WeaponUnEquip when Wear(slotKind, iDataCenter.EmptySlot): ConfirmChange(kind); break;
            case VUIEvent_WeaponExchange when slotKind == PopupType.Weapons02: SwapWeapons(wparam, lparam); break;
            case VUIEvent_RolesChoose: LookAtOwned(kind, m_DataCenter.GetCharacterSignData(), wparam); break;
            case VUIEvent_SkillChoose: LookAtOwned(kind, m_DataCenter.GetSkillSignData(), wparam); break;
            case VUIEvent_WeaponChoose: LookAtOwnedGear(wparam); break;
            case VUIEvent_Back: EventBack_Equip(); break;
            case VUIEvent_EnterGold or VUIEvent_EnterGoBuyWeapon or VUIEvent_EnterGoBuyWeaponInBlack or VUIEvent_EnterGoBuySkill:
                LeaveCampForShop(kind, wparam);
                break;
            case VUIEvent_SkipTutorial:
                SkipTutorial();
                Answer(kind, true);
                break;
        }
    }

    void Answer(SceneEquipEventType kind, bool success, int wparam = 0, int lparam = 0) =>
        Publish(new BackEvent_SceneEquip(kind, success, wparam, lparam));

    void TellLoadout(SceneEquipEventType kind, VUIEquipInfo? loadout)
    {
        if (loadout != null)
            Publish(new BackEvent_SceneEquip(kind, new VUIGameInfo { equip_info = loadout }));
    }

    void TellPower(bool hasChanged) => Answer(VUIEvent_SetBattlePower, true, App.CalcCombatPower(), hasChanged ? 1 : 0);

    void OpenCamp()
    {
        if (OpenMenu(EventBack_Equip) is not { } info)
            return;

        m_GameState.m_curScene4Recommand = Take(ref m_GameState.m_lstScene4Recommand);
        m_GameState.m_curScene4Equip = Take(ref m_GameState.m_lstScene4Equip);
        Publish(new BackEvent_SceneEquip(VUIEvent_TopBar, info));
        TellPower(hasChanged: false);
    }

    public void EventBack_Equip()
    {
        App.SaveData();
        var target = m_GameState.m_curScene4Recommand != VUISceneType.None
            ? Take(ref m_GameState.m_curScene4Recommand)
            : Take(ref m_GameState.m_curScene4Equip);
        Answer(VUIEvent_Back, true, (int)target);
    }

    void ConfirmChange(SceneEquipEventType kind, bool changesPower = true)
    {
        m_DataCenter.Save();
        Answer(kind, true);
        if (changesPower)
            TellPower(hasChanged: true);
    }

    void EquipHunter(int id)
    {
        if (!PlayHunter(id))
            return;

        var info = new VUIGameInfo { player_info = DescribePlayer(), equip_info = CampSkills() };
        foreach (var kind in (SceneEquipEventType[])[VUIEvent_RoleEquip, VUIEvent_SkillSign, VUIEvent_TopBar])
            Publish(new BackEvent_SceneEquip(kind, info, true));
        TellPower(hasChanged: true);
    }

    static bool PlayHunter(int id)
    {
        if (OwnedHunter(id) == null)
            return false;

        m_DataCenter.CurCharID = id;
        m_DataCenter.Save();
        return true;
    }

    static bool CanCarrySkill(int id) =>
        Owns(m_DataCenter.GetPassiveSkillData(), id) && PassiveSkillsOf(m_DataCenter.CurCharID).Contains(id);

    void CarrySkill(SceneEquipEventType kind, int slot, int id)
    {
        m_DataCenter.SetSelectPassiveSkill(m_DataCenter.CurCharID, slot, id);
        ConfirmChange(kind);
    }

    void SwapSkills(int first, int second)
    {
        int hunter = m_DataCenter.CurCharID;
        Swap(first, second, iMacroDefine.CarryPassiveSkillMax,
            slot => m_DataCenter.GetSelectPassiveSkill(hunter, slot), (slot, id) => m_DataCenter.SetSelectPassiveSkill(hunter, slot, id));
        ConfirmChange(VUIEvent_SkillExchange, changesPower: false);
    }

    void SwapWeapons(int first, int second)
    {
        Swap(first, second, iMacroDefine.CarryWeaponMax, m_DataCenter.GetSelectWeapon, m_DataCenter.SetSelectWeapon);
        ConfirmChange(VUIEvent_WeaponExchange, changesPower: false);
    }

    // A slot that does not exist reads as empty, and a swap with it would empty the other.
    static void Swap(int first, int second, int slots, Func<int, int> read, Action<int, int> write)
    {
        if (Math.Min(first, second) < 0 || Math.Max(first, second) >= slots)
            return;

        int held = read(first);
        write(first, read(second));
        write(second, held);
    }

    void EquipItem(PopupType slotKind, int slot, int id)
    {
        bool isWeapon = slotKind is PopupType.Weapons01 or PopupType.Weapons02;
        if (!Owns(isWeapon ? m_DataCenter.GetWeaponData() : m_DataCenter.GetAvatarData(), id))
            return;

        if (isWeapon)
            m_DataCenter.SetSelectWeapon(slot, id);
        if (isWeapon || Wear(slotKind, id))
            ConfirmChange(VUIEvent_WeaponEquip);
    }

    /// <summary>False for a kind of slot that takes no avatar part.</summary>
    static bool Wear(PopupType slotKind, int id)
    {
        switch (slotKind)
        {
            case PopupType.Armor_Head: m_DataCenter.AvatarHead = id; break;
            case PopupType.Armor_Body: m_DataCenter.AvatarUpper = id; break;
            case PopupType.Armor_Bracelet: m_DataCenter.AvatarWrist = id; break;
            case PopupType.Armor_Leg: m_DataCenter.AvatarLower = id; break;
            case PopupType.Accessory_Halo: m_DataCenter.AvatarHeadup = id; break;
            case PopupType.Accessory_Necklace: m_DataCenter.AvatarNeck = id; break;
            case PopupType.Accessory_Badge: m_DataCenter.AvatarBadge = id; break;
            case PopupType.Accessory_Stoneskin: m_DataCenter.AvatarStone = id; break;
            default: return false;
        }

        return true;
    }

    void LookAtOwned(SceneEquipEventType kind, Dictionary<int, int> signs, int id)
    {
        if (!signs.ContainsKey(id))
            return;

        if (NoteLookedAt(signs, id, kSignState.NeverLookWhenPurchase))
            m_DataCenter.Save();
        Answer(kind, false);
    }

    void LookAtOwnedGear(int id)
    {
        NoteLookedAt(m_DataCenter.GetWeaponSignData(), id, kSignState.NeverLookWhenPurchase);
        NoteLookedAt(m_DataCenter.GetAvatarSignData(), id, kSignState.NeverLookWhenPurchase);
        Answer(VUIEvent_WeaponChoose, false);
    }

    void LeaveCampForShop(SceneEquipEventType kind, int wparam)
    {
        // The map no longer waits, nor a search on it, when the player goes on to buy something.
        if (kind != VUIEvent_EnterGold)
        {
            m_GameState.m_nLinkMainLevel = 0;
            SearchMaterial(NoID, VUISceneType.None);
        }

        switch (kind)
        {
            case VUIEvent_EnterGold:
                m_GameState.m_lstScene4IAP = VUISceneType.Scene_Equip;
                (m_GameState.m_lstScene4Recommand, m_GameState.m_lstScene4Equip) =
                    (m_GameState.m_curScene4Recommand, m_GameState.m_curScene4Equip);
                break;
            case VUIEvent_EnterGoBuySkill: (m_GameState.m_nLinkSkillRole, m_GameState.m_nLinkSkill) = (wparam, NoID); break;
            case VUIEvent_EnterGoBuyWeapon:
                m_GameState.m_nLinkWeapon = ForgedFor((PopupType)wparam).FirstOrDefault(m_GameState.m_nLinkWeapon);
                break;
        }

        Answer(kind, true);
    }

    /// <summary>What the forge offers for a kind of slot, in its order.</summary>
    static IEnumerable<int> ForgedFor(PopupType slotKind)
    {
        var weapons = Shelves.m_ltWeapon_Melee.Concat(Shelves.GetRangeList())
            .Where(id => m_GameData.GetWeaponInfo(id, 1)?.Slot() == slotKind);
        var parts = Shelves.m_ltAvatar_Armor.Concat(Shelves.m_ltAvatar_Accessory)
            .Where(id => m_GameData.m_AvatarCenter.Get(id)?.Kind().Slot() == slotKind);
        return weapons.Concat(parts).Where(id => !Shelves.IsInSellInBlack(id));
    }
}
