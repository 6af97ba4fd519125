using Zelko.kwAchievementSystem;

namespace Zelko;

/// <summary>Why an action was refused.</summary>
public enum BackEventFalseType { None, NoGoldEnough, NoCrystalEnough, DataError, OperationError }

/// <summary>How a deal has ended; when a balance fell short, by how much.</summary>
readonly record struct Receipt(bool IsDone, BackEventFalseType Reason = BackEventFalseType.None, int Missing = 0)
{
    public static Receipt Done => new(true);

    /// <summary>There is nothing of the kind to be had: it is unknown, or owned already at its highest level.</summary>
    public static Receipt Nothing => new(false);

    public static Receipt Mistake => new(false, BackEventFalseType.OperationError);

    public bool FellShort => Missing > 0;
}

/// <summary>What the statistics are told of a payment; -1 is no item or no count, and without a kind the analytics hear nothing.</summary>
sealed record Spending(kConsumeType? Kind, string Reason, int ItemID = -1, int Count = -1);

/// <summary>How money changes hands, in the shops and in a hunt: in full or not at all, and saved before it is told.</summary>
static class Till
{
    /// <summary>Tells a player who cannot pay that nothing was bought.</summary>
    public const string RefusalSound = "UI_Error";

    static iGameApp App => iGameApp.GetInstance();
    static iDataCenter Save => App.m_GameData.m_DataCenter;

    /// <summary>Takes the price and delivers, or changes nothing.</summary>
    /// <param name="upload">False leaves the cloud to a later save, as in a hunt, whose end brings one.</param>
    public static Receipt Buy(VUIPriceInfo price, Spending? spending, Action deliver, bool upload = true)
    {
        if (price.price < 0)
            return Receipt.Mistake;

        bool inCrystals = price.unit_type == UnitType.Crystal;
        if (price.price - (inCrystals ? Save.Crystal : Save.Gold) is > 0 and var missing)
            return new Receipt(false, inCrystals ? BackEventFalseType.NoCrystalEnough : BackEventFalseType.NoGoldEnough, missing);

        Charge(price, spending, deliver, upload);
        return Receipt.Done;
    }

    /// <summary>Takes the price of what can no longer be refused, as far as the balance goes, and delivers.</summary>
    public static void Charge(VUIPriceInfo price, Spending? spending, Action deliver, bool upload = true)
    {
        Credit(price with { price = -price.price });
        deliver();
        if (price is { unit_type: UnitType.Crystal, price: > 0 })
            CAchievementManager.GetInstance().AddAchievement(kAchievementType.ConsumeCrystalCount);
        if (spending != null)
            Report(price, spending);
        Keep(upload);
    }

    /// <summary>Takes goods from the player and pays for them.</summary>
    public static Receipt Sell(VUIPriceInfo proceeds, Action takeGoods)
    {
        takeGoods();
        Credit(proceeds);
        Keep(upload: false);
        return Receipt.Done;
    }

    /// <summary>Makes the stash larger by a level.</summary>
    public static Receipt BuyStashRoom(bool upload = true)
    {
        int level = Save.StashLevel + 1;
        if (App.m_GameData.GetStashCapacity(level - 1) == null || App.m_GameData.GetStashCapacity(level) is not { } next)
            return Receipt.Nothing;

        var spending = new Spending(kConsumeType.StashSize, kEnumConsume.buystash, Count: level);
        return Buy(new VUIPriceInfo(next.nPrice, next.isCrystalPurchase), spending, () => Save.StashLevel = level, upload);
    }

    /// <summary>Gives gold for crystals.</summary>
    public static Receipt BuyGold(int gold, int crystals, kConsumeType? kind = null) => gold < 1 || gold > int.MaxValue - Save.Gold
        ? Receipt.Mistake
        : Buy(new VUIPriceInfo(crystals, UnitType.Crystal), GoldBought(gold, kind), () => Save.AddGold(gold));

    /// <summary>Gives the gold that a price lacks, at the usual rate.</summary>
    public static Receipt Exchange(int gold) => BuyGold(gold, MyUtils.Formula_Gold2Crystal(gold));

    /// <summary>The sound of a payment; the till itself is silent, as a menu has its answer to wait for.</summary>
    public static string SoundOf(UnitType unit) => unit == UnitType.Crystal ? "UI_Crystal" : "UI_Trade";

    public static Spending GoldBought(int gold, kConsumeType? kind = null) => new(kind, "exgold", Count: gold);

    /// <summary>Adds to a balance, in memory.</summary>
    public static void Credit(VUIPriceInfo amount)
    {
        if (amount.unit_type == UnitType.Crystal)
            Save.AddCrystal(amount.price);
        else
            Save.AddGold(amount.price);
    }

    /// <summary>Tells the statistics of a payment, or of a part of one.</summary>
    public static void Report(VUIPriceInfo paid, Spending spending)
    {
        var (collector, analytics) = (CMirexCollectManager.GetInstance(), CAnalyticsManager.GetInstance());
        bool inCrystals = paid.unit_type == UnitType.Crystal;
        Action<int, string, int, int> collect = inCrystals ? collector.SendConsumeCrystal : collector.SendConsumeGold;
        Action<kConsumeType> analyse = inCrystals ? analytics.ConsumeCrystal : analytics.ConsumeGold;
        collect(paid.price, spending.Reason, spending.ItemID, spending.Count);
        if (spending.Kind is { } kind)
            analyse(kind);
    }

    static void Keep(bool upload)
    {
        if (upload)
            App.SaveData();
        else
            Save.Save();
    }
}
