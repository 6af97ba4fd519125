namespace Zelko;

/// <summary>The stash: its level, what each level holds, and every material, held or not.</summary>
public sealed class VUIStashInfo(int level = 0, VUIStashUpdateInfo[]? steps = null, List<VUIGoodsInfo>? goods = null)
{
    public int level = level;
    public VUIStashUpdateInfo[] stash_update_info = steps ?? [];
    public List<VUIGoodsInfo> goods_info_list = goods ?? [];

    public VUIStashUpdateInfo? GetStashLevelInfo(int wanted) => Array.Find(stash_update_info, step => step.level == wanted);

    public VUIStashUpdateInfo? GetStashLevelInfo() => GetStashLevelInfo(level);

    public bool IsStashLevelMax() => stash_update_info is [.., var last] && last.level == level;

    public int GetNowCapacity() => goods_info_list.Aggregate(0, (sum, material) => iDataCenter.Sum(sum, material.count));
}

/// <summary>A level of the stash; price and text are those of the step to the next.</summary>
public sealed record VUIStashUpdateInfo(int level, VUIPriceInfo price_info, int max_capacity, string introduce);
