using static Zelko.VUIEvent.SceneForgeEventType;

namespace Zelko;

// The forge: making and raising items, and buying the materials that they lack.
public sealed partial class VUIDataServer
{
    /// <summary>No recipe lacks more of a material, and no sum of such counts runs over.</summary>
    const int MostPieces = 9999;

    void VUIEvent_BackInfo_SceneForge(object? sender, SendEvent_SceneForge request)
    {
        switch (request.name)
        {
            case VUIEvent_TopBar: OpenForge(); break;
            case VUIEvent_WeaponInfo: TellCatalogue(); break;
            case VUIEvent_WeaponChoose: LookAtForgeItem(request.wparam, (WeaponType)request.lparam); break;
            case VUIEvent_ClickUpgrade: Upgrade(request); break;
            case VUIEvent_WeaponGoodsBuy: BuyMaterial(request); break;
            case VUIEvent_ClickSupplement when request.supplement_info is { } offer:
                AnswerWithMarks(request.name, BuySupplement(offer));
                break;
            case VUIEvent_GoldToCrystal: AnswerWithMarks(request.name, Till.Exchange(request.wparam)); break;
            case VUIEvent_Back: EventBack_Forge(); break;
            case VUIEvent_SearchGoodsDrop:
                SearchMaterial(request.wparam, VUISceneType.Scene_Forge);
                Answer(request.name, Receipt.Done);
                break;
            case VUIEvent_EnterGold:
                m_GameState.m_lstScene4IAP = VUISceneType.Scene_Forge;
                m_GameState.m_lstScene4Recommand = m_GameState.m_curScene4Recommand;
                Answer(request.name, Receipt.Done);
                break;
            case VUIEvent_EnterGoEquip:
                m_GameState.m_nGotoEquip_PopupType = request.wparam;
                Answer(request.name, Receipt.Done);
                break;
            case VUIEvent_SkipTutorial:
                SkipTutorial();
                Answer(request.name, Receipt.Done);
                break;
        }
    }

    void Answer(SceneForgeEventType kind, Receipt receipt) =>
        Publish(new BackEvent_SceneForge(kind, receipt.IsDone, receipt.Reason, receipt.Missing));

    void AnswerWithMarks(SceneForgeEventType kind, Receipt receipt, int wparam = 0, int lparam = 0)
    {
        if (!receipt.IsDone)
        {
            Answer(kind, receipt);
            return;
        }

        Publish(new BackEvent_SceneForge(kind, true, wparam, lparam));
        TellForgeMarks();
    }

    void TellForgeMarks() => Publish(new BackEvent_SceneForge(VUIEvent_NewMarkInfo, GetMarkDataForge()));

    void OpenForge()
    {
        if (OpenMenu(EventBack_Forge, withLook: true) is not { } info)
            return;

        m_GameState.m_curScene4Recommand = Take(ref m_GameState.m_lstScene4Recommand);
        Publish(new BackEvent_SceneForge(VUIEvent_TopBar, info));
    }

    public void EventBack_Forge() =>
        Publish(new BackEvent_SceneForge(VUIEvent_Back, true, (int)Take(ref m_GameState.m_curScene4Recommand)));

    void TellCatalogue()
    {
        FillMaterialCache();
        Publish(new BackEvent_SceneForge(VUIEvent_WeaponInfo, new VUIGameInfo { weapon_info = ListForgeItems() }));
        TellForgeMarks();
    }

    void LookAtForgeItem(int id, WeaponType kind)
    {
        if (kind == WeaponType.None)
            return;

        m_GameState.m_nLinkWeapon = id;
        var signs = kind.IsWeapon() ? m_DataCenter.GetWeaponSignData() : m_DataCenter.GetAvatarSignData();
        if (NoteLookedAt(signs, id, kSignState.NeverLookWhenUnlock))
            App.SaveData();
        TellForgeMarks();
    }

    /// <summary>Makes an item's next level; where materials are missing it offers them instead.</summary>
    void Upgrade(SendEvent_SceneForge request)
    {
        var (id, kind) = (request.wparam, (WeaponType)request.lparam);
        bool isOnOffer = kind.IsWeapon()
            ? m_GameData.GetWeaponInfo(id) is { } weapon && IsOnOffer(weapon)
            : m_GameData.m_AvatarCenter.Get(id) is { } part && IsOnOffer(part);
        if (kind.Slot() == PopupType.None || !isOnOffer)
            return;

        LevelUp work = kind.IsWeapon() ? new CLevelUpWeapon() : new CLevelUpAvatar();
        work.CheckCanUpgrade(id, DiscountOf(kind.IsWeapon() ? kDiscountType.Weapon : kDiscountType.Avatar, id));
        if (work.NextRow is not { } row)
            return;
        if (work.m_ltLackofMaterial.Count > 0)
        {
            Publish(new BackEvent_SceneForge(VUIEvent_ShowSupplement, OfferSupplement(work)));
            return;
        }

        int level = work.NextLevel;
        var spending = kind.IsWeapon() ? new Spending(kConsumeType.Weapon, level == 1 ? "buyweapon" : "upweapon", id, level) : null;
        var receipt = Till.Buy(row.Price().Discounted(work.m_fDiscount), spending, () =>
        {
            work.Deliver();
            m_GameState.m_nLastBought = id;
            if (kind.IsWeapon())
                NoteWeaponGained(id, level);
            else
                m_DataCenter.SetAvatarSign(id, kSignState.NeverLookWhenPurchase);
        });
        AnswerWithMarks(request.name, receipt, id, level);
    }

    static void NoteWeaponGained(int id, int level)
    {
        if (!m_DataCenter.HasSelectWeapon(id))
            m_DataCenter.SetWeaponSign(id, kSignState.NeverLookWhenPurchase);

        if (level == 1)
        {
            App.Analytics_PurchaseWeapon(id);
            Achievements.AddAchievement(kAchievementType.GetWeapon, m_DataCenter.GetWeaponCount());
        }
        else
        {
            App.Analytics_UpgradeWeapon(id);
            Achievements.AddAchievement(kAchievementType.UpgredeWeaponCount);
        }
    }

    static VUISupplementInfo OfferSupplement(LevelUp work)
    {
        var offer = new VUISupplementInfo();
        foreach (var lack in work.m_ltLackofMaterial)
            offer.Add(lack.m_nMaterialID, lack.m_nMaterialCount);

        (offer.m_nCrystal, offer.m_nGold) = work.m_bLackCrystal ? (work.m_nLackCount, 0) : (0, work.m_nLackCount);
        offer.m_nTotalCrystalCost = CostOf(offer);
        return offer;
    }

    static VUIPriceInfo CostOf(VUISupplementInfoGoods goods) =>
        m_GameData.GetItemInfo(goods.m_nMaterialID, 1)?.Price().Times(goods.m_nMaterialCount) ?? new VUIPriceInfo();

    /// <summary>In crystals: the materials, with those that cost gold changed in one sum, and the missing gold.</summary>
    static int CostOf(VUISupplementInfo offer)
    {
        int Sum(UnitType unit) => offer.goods_list.Select(CostOf)
            .Where(cost => cost.unit_type == unit)
            .Aggregate(0, (sum, cost) => iDataCenter.Sum(sum, cost.price));
        static int InCrystals(int gold) => gold > 0 ? MyUtils.Formula_Gold2Crystal(gold) : 0;

        return iDataCenter.Sum(Sum(UnitType.Crystal), InCrystals(Sum(UnitType.Gold)) + InCrystals(offer.m_nGold));
    }

    // The offer has been in the menu's hands, so its price is worked out anew.
    static Receipt BuySupplement(VUISupplementInfo offer)
    {
        static bool IsSound(VUISupplementInfoGoods goods) =>
            goods.m_nMaterialCount is >= 1 and <= MostPieces && MaterialOf(goods.m_nMaterialID) != null;

        if (offer.goods_list.Count == 0 || !offer.goods_list.TrueForAll(IsSound) || offer.m_nGold < 0)
            return Receipt.Mistake;

        return Till.Buy(new VUIPriceInfo(CostOf(offer), UnitType.Crystal), spending: null, () => DeliverSupplement(offer));
    }

    static void DeliverSupplement(VUISupplementInfo offer)
    {
        foreach (var goods in offer.goods_list)
        {
            DeliverMaterial(goods.m_nMaterialID, goods.m_nMaterialCount);
            if (CostOf(goods) is { unit_type: UnitType.Crystal } cost)
                Till.Report(cost, new Spending(null, "exchange", goods.m_nMaterialID, goods.m_nMaterialCount));
        }

        if (offer.m_nGold == 0)
            return;

        m_DataCenter.AddGold(offer.m_nGold);
        Till.Report(new VUIPriceInfo(MyUtils.Formula_Gold2Crystal(offer.m_nGold), UnitType.Crystal), Till.GoldBought(offer.m_nGold));
    }

    static void DeliverMaterial(int id, int count)
    {
        m_DataCenter.SetMaterialNum(id, iDataCenter.Sum(HeldCount(id), count));
        Achievements.AddAchievement(kAchievementType.GainMaterialCount, count);
    }

    void BuyMaterial(SendEvent_SceneForge request)
    {
        var (id, count) = (request.wparam, request.rparam);
        if (count is < 0 or > MostPieces || MaterialOf(id) is not { } row)
            return;

        // Crystals that the tutorial makes the player spend would skew the analytics.
        bool isOwnChoice = !row.isCrystalPurchase || Mapping.GetNewHelpState() == NewHelpState.Help_Over;
        var spending = new Spending(isOwnChoice ? kConsumeType.Material : null, "exchange", id, count);
        var receipt = Till.Buy(row.Price().Times(count), spending, () => DeliverMaterial(id, count), upload: false);
        AnswerWithMarks(request.name, receipt, id, count);
    }
}
