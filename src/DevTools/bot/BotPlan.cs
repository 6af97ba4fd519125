namespace Zelko;

/// <summary>What a sensible player would do in the village now: the quartermaster's errands, tried out on a copy of the save.</summary>
public sealed class BotPlan
{
    readonly iDataCenter save;

    public BotPlan(iGameData data)
    {
        save = data.m_DataCenter;
        Frontier = CampaignForecast.Frontier(data);

        var shopping = data.WithCopyOfSave();
        Shortfall = new Quartermaster(shopping).Outfit(Frontier);
        Wanted = shopping.m_DataCenter;

        var selling = data.WithCopyOfSave();
        new Quartermaster(selling).MakeRoom(Frontier);
        Kept = selling.m_DataCenter.GetMaterialData();
    }

    /// <summary>The level that takes the campaign on.</summary>
    public int Frontier { get; }

    /// <summary>What the kit for that level will still lack.</summary>
    public Shortfall? Shortfall { get; }

    /// <summary>The save as it is to be when the errands are done.</summary>
    public iDataCenter Wanted { get; }

    Dictionary<int, int> Kept { get; }

    /// <summary>The next weapon or wearable to craft or raise.</summary>
    public int? Craft => Behind(save.GetWeaponData(), Wanted.GetWeaponData()) ?? Behind(save.GetAvatarData(), Wanted.GetAvatarData());

    /// <summary>The next skill to learn or raise.</summary>
    public int? Skill => Behind(save.GetPassiveSkillData(), Wanted.GetPassiveSkillData());

    /// <summary>The next material to sell.</summary>
    public int? Sale => Behind(Kept, save.GetMaterialData());

    public bool MustPack => !Loadout(save).SequenceEqual(Loadout(Wanted));

    public int Surplus(int material) => save.GetMaterialData()[material] - Kept.GetValueOrDefault(material);

    public static int[] Wearables(iDataCenter of) =>
        [of.AvatarHead, of.AvatarUpper, of.AvatarLower, of.AvatarWrist, of.AvatarNeck, of.AvatarStone];

    static int[] Loadout(iDataCenter of) =>
    [
        .. Enumerable.Range(0, iMacroDefine.CarryWeaponMax).Select(of.GetSelectWeapon),
        .. Enumerable.Range(0, iMacroDefine.CarryPassiveSkillMax).Select(slot => of.GetSelectPassiveSkill(of.CurCharID, slot)),
        .. Wearables(of),
    ];

    /// <summary>The first thing of which there is less than there should be.</summary>
    static int? Behind(Dictionary<int, int> amounts, Dictionary<int, int> goals) =>
        goals.Where(goal => goal.Value > Math.Max(amounts.GetValueOrDefault(goal.Key), 0)).Select(goal => (int?)goal.Key).FirstOrDefault();
}
