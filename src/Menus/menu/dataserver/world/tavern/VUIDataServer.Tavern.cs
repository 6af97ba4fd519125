using static Zelko.VUIEvent.SceneTavernEventType;

namespace Zelko;

// The tavern, where a hunter is unlocked and then bought.
public sealed partial class VUIDataServer
{
    public const int TavernSeats = 6;

    void VUIEvent_BackInfo_SceneTavern(object? sender, SendEvent_SceneTavern request)
    {
        switch (request.name)
        {
            case VUIEvent_TopBar: OpenTavern(); break;
            case VUIEvent_AllRoleInfo: Answer(request.name, ListHunters()); break;
            case VUIEvent_RolesChoose: LookAtHunter(request.wparam); break;
            case VUIEvent_RoleUnlock: AnswerWithMarks(request.name, UnlockHunter(request)); break;
            case VUIEvent_RoleBuy: AnswerWithMarks(request.name, BuyHunter(request)); break;
            case VUIEvent_GetActiveRole: Answer(request.name, ClaimPromotedHunter(request)); break;
            case VUIEvent_RoleChange: ChangeHunter(request.wparam); break;
            case VUIEvent_GoldToCrystal: Answer(request.name, Till.Exchange(request.wparam)); break;
            case VUIEvent_Back or VUIEvent_EnterGoEquip: Answer(request.name, Receipt.Done); break;
            case VUIEvent_EnterGold:
                m_GameState.m_lstScene4IAP = VUISceneType.Scene_Tavern;
                Answer(request.name, Receipt.Done);
                break;
        }
    }

    void Answer(SceneTavernEventType kind, Receipt receipt) =>
        Publish(new BackEvent_SceneTavern(kind, receipt.IsDone, receipt.Reason, receipt.Missing));

    void Answer(SceneTavernEventType kind, VUIAllRoleInfo hunters) =>
        Publish(new BackEvent_SceneTavern(kind, new VUIGameInfo { all_role_info = hunters }));

    void AnswerWithMarks(SceneTavernEventType kind, Receipt receipt)
    {
        if (receipt.IsDone)
            Answer(VUIEvent_NewMarkInfo, HunterMarks());
        Answer(kind, receipt);
    }

    public void EventBack_Tarven() => Answer(VUIEvent_Back, Receipt.Done);

    void OpenTavern()
    {
        if (OpenMenu(EventBack_Tarven, withLook: true) is not { player_info: { } player } info)
            return;

        // Hunters are shown here without trinkets.
        player.avatar_headup = player.avatar_neck = player.avatar_bracelet = NoID;
        Publish(new BackEvent_SceneTavern(VUIEvent_TopBar, info));
    }

    static NewMarkType HunterMark(int id) =>
        MarkOf(App.CheckCharacterSignState(kSignState.NeverLookWhenUnlock, id), App.CheckCharacterMaterialEnough(id));

    /// <summary>The marks that a purchase may have changed; a hunter who is new stays so, and is left out.</summary>
    static VUIAllRoleInfo HunterMarks()
    {
        var marks = new VUIAllRoleInfo();
        foreach (int id in m_GameData.m_CharacterCenter.GetData().Keys)
            if (HunterMark(id) is not NewMarkType.New and var mark)
                marks.AddNewMark(id, mark);
        return marks;
    }

    static VUIAllRoleInfo ListHunters()
    {
        var all = new VUIAllRoleInfo(new VUIRoleInfo?[TavernSeats]);
        foreach (var (seat, id) in Shelves.m_ltCharacter.Take(TavernSeats).Index())
        {
            all.role_list[seat] = DescribeHunter(id);
            if (all.role_list[seat] != null)
                all.AddNewMark(id, HunterMark(id));
        }

        if (m_GameState.m_nLinkCharacter > 0)
            all.SetLinkInfo(m_GameState.m_nLinkCharacter);
        return all;
    }

    static VUIRoleInfo? DescribeHunter(int id)
    {
        if (m_GameData.GetCharacterInfo(id) is not { } hunter || hunter.Get(1) is not { } first)
            return null;

        var entry = new VUIRoleInfo
        {
            id = id,
            name = first.sName,
            introduce = first.sDesc,
            do_buy = m_DataCenter.GetCharacter(id) is { nLevel: >= 1 },
            active_skill_list = ActiveSkillEntry(first.nSkill, 1) is { } skill ? [skill] : [],
        };
        entry.SetLook(first.nModel, default(Outfit).On(first));
        if (IsPromoted(id, out entry.can_active_buy))
            entry.unlock = entry.is_active_buy = true;
        else
            NameTerms(entry, hunter);
        return entry;
    }

    static void NameTerms(VUIRoleInfo entry, CCharacterInfo hunter)
    {
        entry.unlock = m_DataCenter.GetCharacter(hunter.nID) != null;
        entry.unlock_price = new VUIPriceInfo(hunter.nUnLockPrice, hunter.isCrystalUnLock);
        entry.introduce_unlock = HuntName(hunter.nUnLockLevel) is { } hunt ? $"Complete Stage {hunt} to unlock" : "";
        entry.do_buy_price = hunter.Price();
        entry.discount = DiscountOf(kDiscountType.Character, hunter.nID);
    }

    /// <summary>Whether the server gives a hunter to those who have another application.</summary>
    static bool IsPromoted(int id, out bool isInstalled)
    {
        string? bundle = null;
        bool isPromoted = ServerConfig.IsPopularize(kDiscountType.Character, id, ref bundle);
        isInstalled = !string.IsNullOrEmpty(bundle) && InstalledAppPlugin.Check(bundle);
        return isPromoted;
    }

    void LookAtHunter(int id)
    {
        m_GameState.m_nLinkCharacter = id;
        if (!m_DataCenter.GetCharacterSignData().ContainsKey(id))
            return;

        if (NoteLookedAt(m_DataCenter.GetCharacterSignData(), id, kSignState.NeverLookWhenUnlock))
        {
            m_DataCenter.Save();
            if (App.CheckCharacterMaterialEnough(id))
                Answer(VUIEvent_NewMarkInfo, new VUIAllRoleInfo { new_mark_list = new() { [id] = NewMarkType.Mark } });
        }

        Publish(new BackEvent_SceneTavern(VUIEvent_RolesChoose));
    }

    Receipt UnlockHunter(SendEvent_SceneTavern request)
    {
        int id = request.wparam;
        if (m_DataCenter.GetCharacter(id) != null || m_GameData.GetCharacterInfo(id) is not { } hunter)
            return Receipt.Nothing;

        var price = new VUIPriceInfo(hunter.nUnLockPrice, hunter.isCrystalUnLock);
        var spending = new Spending(kConsumeType.Char, "unlockcharacter", id);
        return Till.Buy(price, spending, () => m_DataCenter.UnlockCharacter(id), upload: false);
    }

    Receipt BuyHunter(SendEvent_SceneTavern request)
    {
        int id = request.wparam;
        if (m_DataCenter.GetCharacter(id) is not { nLevel: < 0 } || m_GameData.GetCharacterInfo(id) is not { } hunter)
            return Receipt.Nothing;

        var price = hunter.Price().Discounted(DiscountOf(kDiscountType.Character, id));
        return Till.Buy(price, new Spending(kConsumeType.Char, "buycharacter", id, 1), () => GrantHunter(id), upload: false);
    }

    Receipt ClaimPromotedHunter(SendEvent_SceneTavern request)
    {
        int id = request.wparam;
        if (m_DataCenter.GetCharacter(id) is { nLevel: >= 0 } || m_GameData.GetCharacterInfo(id) == null)
            return Receipt.Nothing;

        return IsPromoted(id, out bool isInstalled) && isInstalled
            ? Till.Buy(new VUIPriceInfo(), spending: null, () => GrantHunter(id), upload: false)
            : Receipt.Nothing;
    }

    static void GrantHunter(int id)
    {
        m_DataCenter.SetCharacter(id, nLevel: 1, nExp: 0);
        if (id != m_DataCenter.CurCharID)
            m_DataCenter.SetCharacterSign(id, kSignState.NeverLookWhenPurchase);
        App.Analytics_PurchaseChar(id);

        // The newcomer's first skills are due.
        m_GameState.isCheckUnLock = true;
    }

    void ChangeHunter(int id)
    {
        bool hasChanged = PlayHunter(id);
        var info = new VUIGameInfo { player_info = hasChanged ? DescribePlayer() : new VUIPlayerInfo() };
        Publish(new BackEvent_SceneTavern(VUIEvent_RoleChange, info, hasChanged));
    }
}
