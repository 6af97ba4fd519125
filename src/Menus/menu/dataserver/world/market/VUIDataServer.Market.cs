using static Zelko.CBlackItemInfo;
using static Zelko.VUIEvent.SceneBlackMarketEventType;

namespace Zelko;

// The black market, which sells weapons and avatar parts outright, each for a limited time.
public sealed partial class VUIDataServer
{
    void VUIEvent_BackInfo_SceneBlackMarket(object? sender, SendEvent_SceneBlackMarket request)
    {
        switch (request.name)
        {
            case VUIEvent_TopBar: OpenBlackMarket(); break;
            case VUIEvent_GoodsInfo: Publish(new BackEvent_SceneBlackMarket(request.name, ListOffers())); break;
            case VUIEvent_ClickBtnBuy when m_GameData.m_BlackMarketCenter.Get(request.wparam) is { } offer:
                Answer(request.name, BuyOffer(request, offer));
                break;
            case VUIEvent_GoldToCrystal: Answer(request.name, Till.Exchange(request.wparam)); break;
            case VUIEvent_Back: EventBack_BlackMarket(); break;
            case VUIEvent_EnterGold:
                (m_GameState.m_lstScene4IAP, m_GameState.m_nLinkOffer) = (VUISceneType.Scene_BlackMarket, request.wparam);
                Answer(request.name, Receipt.Done);
                break;
            case VUIEvent_EnterGoEquip:
                m_GameState.m_nGotoEquip_PopupType = request.wparam;
                Answer(request.name, Receipt.Done);
                break;
        }
    }

    void Answer(SceneBlackMarketEventType kind, Receipt receipt) =>
        Publish(new BackEvent_SceneBlackMarket(kind, receipt.IsDone, receipt.Reason, receipt.Missing));

    public void EventBack_BlackMarket() => Answer(VUIEvent_Back, Receipt.Done);

    void OpenBlackMarket()
    {
        if (OpenMenu(EventBack_BlackMarket, withLook: true) is not { } info)
            return;

        m_GameState.m_bBlackMarketOpen = true;
        Publish(new BackEvent_SceneBlackMarket(VUIEvent_TopBar, info));
    }

    static IEnumerable<int> OfferedItems =>
        m_GameData.m_BlackMarketCenter.GetData().Values.Select(offer => offer.m_curBlackItemInfo.m_nItemID);

    static VUIGameInfo ListOffers()
    {
        m_GameState.m_setSeenOffers = [.. OfferedItems];
        var market = new VUIBlackMarketInfo { m_nLinkID = Take(ref m_GameState.m_nLinkOffer) };
        foreach (var (key, offer) in m_GameData.m_BlackMarketCenter.GetData())
            if (DescribeOffer(key, offer) is { } item)
                market.Add(item);
        return new VUIGameInfo { blackmarket_info = market };
    }

    /// <summary>Null for goods that are neither a known weapon nor a known part.</summary>
    static VUIBlackMarketItem? DescribeOffer(int key, CBlackItem offer)
    {
        var goods = offer.m_curBlackItemInfo;
        var item = goods.m_nItemType switch
        {
            kBlackItemType.Weapon => DescribeOfferedWeapon(goods.m_nItemID),
            kBlackItemType.Avatar => DescribeOfferedPart(goods.m_nItemID),
            _ => null,
        };
        if (item == null)
            return null;

        (item.m_nBlackMarketID, item.m_nItemID) = (key, goods.m_nItemID);
        item.m_Price = new VUIPriceInfo(goods.m_nPrice, goods.m_bCrystal);
        item.m_fLeftTime = Math.Max(0, offer.m_fTime - offer.m_fTimeCount);
        return item;
    }

    static VUIBlackMarketItem? DescribeOfferedWeapon(int id)
    {
        if (m_GameData.GetWeaponInfo(id) is not { } weapon
            || (weapon.Get(1), weapon.Get(weapon.GetLvlCount())) is not ({ } first, { } best))
            return null;

        var figures = DescribeWeaponLevel(first);
        return new VUIBlackMarketItem
        {
            m_WeaponType = first.Kind(),
            m_sName = first.sName,
            m_sIcon = first.sIcon,
            m_sDesc = first.sDesc,
            m_bAlreadyGain = Owns(m_DataCenter.GetWeaponData(), id),
            m_ForgePrice = IsOnOffer(weapon) ? first.Price().Discounted(DiscountOf(kDiscountType.Weapon, id)) : null,
            m_fDamage = first.fDamage,
            m_fDamageMax = best.fDamage,
            m_fShootSpeed = figures.m_fShootRate,
            m_fDPS = figures.m_fDPS,
            m_nCapcity = figures.m_nCapcity,
            m_nBlastRadius = first.BlastRadius(),
            m_nKnockBack = figures.m_nKnockBack,
        };
    }

    static VUIBlackMarketItem? DescribeOfferedPart(int id)
    {
        if (m_GameData.m_AvatarCenter.Get(id) is not { } part || (part.Get(1), part.Get(part.GetCount())) is not ({ } first, { } best))
            return null;

        return new VUIBlackMarketItem
        {
            m_WeaponType = part.Kind(),
            m_sName = part.m_sName,
            m_sIcon = part.m_sIcon,
            m_sDesc = first.sDesc,
            m_bAlreadyGain = Owns(m_DataCenter.GetAvatarData(), id),
            m_ForgePrice = IsOnOffer(part) ? first.Price().Discounted(DiscountOf(kDiscountType.Avatar, id)) : null,
            m_nDefence = first.LeadingProperty(kProEnum.Protect),
            m_nDefenceMax = best.LeadingProperty(kProEnum.Protect),
        };
    }

    // A purchase is level 1, so it would throw an item that is owned back to that.
    Receipt BuyOffer(SendEvent_SceneBlackMarket request, CBlackItem offer)
    {
        if (DescribeOffer(request.wparam, offer) is not { m_bAlreadyGain: false, m_fLeftTime: > 0, m_nItemID: var id } item)
            return Receipt.Mistake;

        m_GameState.m_nLastBought = id;
        if (offer.m_curBlackItemInfo.m_nItemType == kBlackItemType.Weapon)
            return Till.Buy(item.m_Price, new Spending(kConsumeType.Weapon, "buyweapon", id, 1), () =>
            {
                m_DataCenter.SetWeaponLevel(id, 1);
                NoteWeaponGained(id, level: 1);
            });

        return Till.Buy(item.m_Price, new Spending(kConsumeType.Avatar, "buyavatar", id, 1), () =>
        {
            m_DataCenter.SetAvatar(id, 1);
            m_DataCenter.SetAvatarSign(id, kSignState.NeverLookWhenPurchase);
        });
    }
}
