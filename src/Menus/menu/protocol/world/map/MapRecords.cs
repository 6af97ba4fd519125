namespace Zelko;

public enum MapEnterType { Normal, OpenNewLevel, SearchGoods }

/// <summary>The landscape of a main level.</summary>
public enum MainLevelType { None, Rinforest, Volcano01, Volcano02, Snowfield, Glacier, Valley }

/// <summary>The mission of a level.</summary>
public enum SecondaryLevelType { None, Killing, Defended, Steal, Survival, BOSS }

public enum LevelPassState { Disable, Normal, Pass }

/// <summary>The places for other games on the map; the advertising configuration says where each leads.</summary>
public enum PopularizeType { None, Title01, Title02, Title03, Title04, Title05, Title06, Title07, Title08 }

/// <summary>How the map opens; or, with <see cref="level_info"/> alone, what the popup of a main level shows.</summary>
public sealed class VUIMapInfo
{
    public MapEnterType map_enter_type;
    public int main_level_id;

    /// <summary>The main level that has just been opened.</summary>
    public int main_level_id_next;

    /// <summary>The newest level. It is passed only when none comes after it.</summary>
    public int secondary_level_id;
    public bool secondary_level_pass;

    /// <summary>The name of the material which is searched for, and the main levels that drop it.</summary>
    public string search_name = "";
    public int[]? level_goods_drop_list;

    /// <summary>Whether that material must be taken from monsters, since no hunt within reach gives it as a reward.</summary>
    public bool monster_drop;
    public int main_level_camera_stop;

    /// <summary>When the map opens, the main level with the hunt that it offers, if it offers one.</summary>
    public VUIMainLevelInfo? level_info;

    /// <summary>How many levels of each main level are passed.</summary>
    public Dictionary<int, int>? main_level_progress_list;
    public bool coop_drop;

    /// <summary>The promoted games that have an address.</summary>
    public List<PopularizeType> popularize_list = [];
}

/// <summary>A point of the map with its levels, the one to preselect, and those that drop the material searched for.</summary>
public sealed class VUIMainLevelInfo(int id, string title, MainLevelType type, int levelID, int[] dropList)
{
    public int id = id;
    public string title = title;
    public MainLevelType level_type = type;
    public List<VUISecondaryLevelInfo> secondary_level_info = [];
    public int secondary_level_id = levelID;
    public int[] level_goods_drop_list = dropList;

    public void AddSecondaryLevelInfo(VUISecondaryLevelInfo? info)
    {
        if (info != null)
            secondary_level_info.Add(info);
    }
}

/// <summary>A level that can be played.</summary>
public sealed record VUISecondaryLevelInfo(
    int id, string introduce01, List<VUIGoodsInfo> goods_drop_list, SecondaryLevelType level_type, LevelPassState pass_state,
    string name = "");

public sealed record VUIRecommendRoleInfo(int id, bool have_buy, bool have_equip, bool required);

public sealed record VUIRecommendWeaponInfo(int id, int level, int level_need, bool have_equip, bool required);
