using System.Globalization;
using static Zelko.kSignState;
using static Zelko.VUIEvent.SceneMainMenuEventType;

namespace Zelko;

// What the village has to tell on arrival: unlocks, the badges of its houses, and the sale.
public sealed partial class VUIDataServer
{
    const int VisitsBeforeReview = 3;

    void TellVillageNews()
    {
        if (Net.IsConnected())
            VNetManager.GetInstance().DisConnect();
        m_GameState.CurScene = kGameSceneEnum.Home;
        CountVisit();
        App.CheckUnLock(bFirst: false);

        var news = TakeUnlockNotices(areShown: false);
        if (news != null)
            SetPopWindow(PopWindow.Unlocks);
        news ??= new VUIVilliageEnterInfo();
        news.all_hunts_won = m_DataCenter.SceneProccess >= iGameLevelCenter.WholeCampaign;
        news.finished_text = m_DataCenter.SceneProccess.ToString("f1", CultureInfo.InvariantCulture) + "%";
        MarkHouses(news);

        Answer(VUIEvent_EnterInfo, new VUIGameInfo { villiage_enter_info = news, coop_title_list_info = ListTitles() });
        if (IsTutorialOver)
            ShowPopWindow();
    }

    void CountVisit()
    {
        if (m_DataCenter.isEvaluate || !IsTutorialOver)
            return;

        if (++m_DataCenter.EnterAppCount >= VisitsBeforeReview && WebLinks.Store != null)
            SetPopWindow(PopWindow.Review);
    }

    /// <summary>The unlocks that wait in the save until they are shown; null when none do. During the tour all wait.</summary>
    static VUIVilliageEnterInfo? TakeUnlockNotices(bool areShown = true)
    {
        var signs = m_DataCenter.GetUnlockSignList();
        if (signs.Count == 0 || !IsTutorialOver)
            return null;

        var news = new VUIVilliageEnterInfo();
        foreach (var sign in signs)
            if (NoticeOf(sign) is { } notice)
                news.AddUnlockItem(notice, NameOf(sign) ?? "");
        if (areShown)
        {
            signs.Clear();
            App.SaveData();
        }

        return news;
    }

    /// <summary>Null for what has been bought before it could be announced, as in the tour.</summary>
    static VUIUnlockInfo? NoticeOf(iDataCenter.CUnlockSign sign) => sign.m_nType switch
    {
        kUnLockType.Character when OwnedHunter(sign.m_nID) == null => new(UnlockType.Role, sign.m_nID),
        kUnLockType.Skill when !Owns(m_DataCenter.GetPassiveSkillData(), sign.m_nID) => new(UnlockType.Skill, sign.m_nID),
        kUnLockType.Weapon when !Owns(m_DataCenter.GetWeaponData(), sign.m_nID) => new(UnlockType.Weapon, sign.m_nID),
        kUnLockType.Title => new(UnlockType.Title, sign.m_nID),
        kUnLockType.Avatar when !Owns(m_DataCenter.GetAvatarData(), sign.m_nID)
            && m_GameData.m_AvatarCenter.Get(sign.m_nID) is { m_sIcon: not "" } part =>
            new(UnlockType.Avatar, sign.m_nID, $"{part.Kind().IconFolder()}/{part.m_sIcon}"),
        _ => null,
    };

    static string? NameOf(iDataCenter.CUnlockSign sign) => sign.m_nType switch
    {
        kUnLockType.Character => m_GameData.GetCharacterInfo(sign.m_nID, 1)?.sName,
        kUnLockType.Skill => m_GameData.GetSkillInfo(sign.m_nID, 1)?.sName,
        kUnLockType.Weapon => m_GameData.GetWeaponInfo(sign.m_nID, 1)?.sName,
        kUnLockType.Title => m_GameData.m_TitleCenter.Get(sign.m_nID)?.sName,
        kUnLockType.Avatar => m_GameData.m_AvatarCenter.Get(sign.m_nID)?.m_sName,
        _ => null,
    };

    static void MarkHouses(VUIVilliageEnterInfo news)
    {
        var skills = PassiveSkillsOf(m_DataCenter.CurCharID);
        bool AnyGear(int sign) => App.CheckWeaponSignState(sign) || App.CheckAvatarSignState(sign);
        bool AnySkill(int sign) => skills.Exists(id => App.CheckSkillSignState(sign, id));

        bool canForge = m_GameData.m_WeaponCenter.GetData().Values.Any(CanForge);
        news.forge_sign = MarkOf(AnyGear(NeverLookWhenUnlock), canForge || App.CheckEquipStoneMaterialEnough());
        news.skill_sign = MarkOf(AnySkill(NeverLookWhenUnlock), skills.Exists(App.CheckSkillMaterialEnough));
        news.tavern_sign = MarkOf(App.CheckCharacterSignState(NeverLookWhenUnlock), App.CheckCharacterMaterialEnough());
        news.equip_sign = MarkOf(
            AnyGear(NeverLookWhenPurchase) || App.CheckCharacterSignState(NeverLookWhenPurchase) || AnySkill(NeverLookWhenPurchase));
        news.blackmarket_sign = MarkOf(!OfferedItems.All(m_GameState.m_setSeenOffers.Contains));
    }

    static VUICoopTitleListInfo ListTitles()
    {
        var titles = new VUICoopTitleListInfo();
        foreach (var title in m_GameData.m_TitleCenter.GetData().Values)
            titles.AddTitle(title.nID, title.sName);
        return titles;
    }

    void TellSale()
    {
        var gifts = m_GameData.m_WeaponCenter.GetData().Keys
            .Where(ServerConfig.IsGift)
            .Select(id => new CServerDiscount(kDiscountType.Weapon, id, nDiscount: 0));
        var entries = ServerConfig.GetServerDiscount().Concat(gifts).DistinctBy(entry => (entry.nType, entry.nID));
        var sale = new VUIAllSaleInfo();
        foreach (var offer in entries.Select(OfferOf).OfType<VUISingleSaleInfo>())
            sale.AddItem(offer);

        Answer(VUIEvent_SaleInfo, new VUIGameInfo { all_sale_info = sale });
        if (sale.all_sale_info != null && m_GameState.m_bNeedAutoSaleUI && Mapping.GetNewHelpState() == NewHelpState.Help_Over)
            SetPopWindow(PopWindow.Sale);
    }

    /// <summary>
    /// What a thing's shop takes for its next level. Null for what the tables do not know, for what no shop would sell at the discount, and
    /// for what the player has at its best.
    /// </summary>
    static VUISingleSaleInfo? OfferOf(CServerDiscount entry)
    {
        var (id, share) = (entry.nID, DiscountOf(entry.nType, entry.nID));
        var (weapons, parts, skills) = (m_DataCenter.GetWeaponData(), m_DataCenter.GetAvatarData(), m_DataCenter.GetPassiveSkillData());
        int NextLevel(Dictionary<int, int> levels) => Math.Max(0, levels.GetValueOrDefault(id)) + 1;
        return entry.nType switch
        {
            kDiscountType.Weapon when IsShelved(id, weapons) && m_GameData.GetWeaponInfo(id, NextLevel(weapons)) is { } weapon =>
                new(OnSaleType.Weapon, id, weapon.sName, weapon.Price(), share),
            kDiscountType.Avatar when IsShelved(id, parts)
                && m_GameData.m_AvatarCenter.Get(id) is { } part && part.Get(NextLevel(parts)) is { } next =>
                new(part.Kind().IsArmor() ? OnSaleType.Armor : OnSaleType.Accessory, id, part.m_sName, next.Price(), share)
                {
                    icon = part.m_sIcon,
                },
            kDiscountType.Character when OwnedHunter(id) == null
                && m_GameData.GetCharacterInfo(id) is { } hunter && hunter.Get(1) is { } first =>
                new(OnSaleType.Role, id, first.sName, hunter.Price(), share),
            kDiscountType.Skill when s_arrSkillShopHunter.Any(hunter => PassiveSkillsOf(hunter).Contains(id))
                && m_GameData.GetSkillInfo(id, NextLevel(skills)) is { } skill =>
                new(OnSaleType.Skill, id, skill.sName, skill.Price(), share),
            _ => null,
        };
    }

    /// <summary>Lets the shop that sells a thing open on it, and tells which shop that is.</summary>
    static VUISceneType LinkToOffer(OnSaleType type, int id)
    {
        switch (type)
        {
            case OnSaleType.Weapon or OnSaleType.Armor or OnSaleType.Accessory:
                m_GameState.m_nLinkWeapon = id;
                return VUISceneType.Scene_Forge;
            case OnSaleType.Skill:
                m_GameState.m_nLinkSkill = id;
                m_GameState.m_nLinkSkillRole = m_GameData.m_CharacterCenter.GetInfoBySkillID(id)?.nID ?? m_GameState.m_nLinkSkillRole;
                return VUISceneType.Scene_Skill;
            case OnSaleType.Role:
                m_GameState.m_nLinkCharacter = id;
                return VUISceneType.Scene_Tavern;
            default:
                return VUISceneType.None;
        }
    }
}
