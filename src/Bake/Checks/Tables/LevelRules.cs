using Zelko.Content;
using static Zelko.Bake.Domain;
using static Zelko.MonsterNumLimitInfo;

namespace Zelko.Bake;

/// <summary>Levels with their places, missions and rewards, and the areas that string them together.</summary>
sealed class LevelRules : TableRules
{
    const int FewestHoverPoints = 3;

    protected override void Check()
    {
        Tables.Rows("gamelevel", "gamelevel").ForEach(CheckLevel);
        Tables.Rows("gamelevel", "gamelevelgroup").ForEach(CheckArea);
        Tables.Rows("task").ForEach(CheckTask);
        if (!Data.m_GameLevelCenter.GetDataGroup().Keys.SequenceEqual(Enumerable.Range(1, LevelMap.MainLevels)))
            Tables.Fault("gamelevel", $"the map expects the areas 1 to {LevelMap.MainLevels}, in their order");
        if (Data.m_GameLevelCenter.GetLevelBySeq(1) != iDataCenter.FirstLevel)
            Tables.Fault("gamelevel", $"the campaign must begin with level {iDataCenter.FirstLevel}");
    }

    void CheckLevel(CheckedRow row)
    {
        row.Needs("name", "desc");
        row.Must("rank", Known.MonsterLevel);
        row.Must("task", Rows("task", Data.GetTaskInfo));
        row.Must("gamewave", Known.Wave);
        row.Must("BGM", Known.Sound);
        row.May("BGM_ambience", Known.Sound);
        row.May("cutscene", Known.CutScene);
        row.May("cutscenecontent", Known.Cast);
        row.May("cutscene_ambience", Known.Sound);
        CheckPlace(row);
        CheckMission(row);
        CheckLimits([.. row.Below("limit")]);
        foreach (var rewards in row.Below("RewardMaterial"))
            CheckRewards(rewards);
    }

    static void CheckPlace(CheckedRow row)
    {
        row.Must("scenename", new("scene", Scenes.Has));
        row.Must("mood", Ids("mood that has a look", mood => mood == kLevelMood.Day || Moods.All.ContainsKey(mood)));
        row.Must("bp_cfg", PointSets(iGameSceneBase.StartPointPath));
        row.Must("sp_cfg_ground", PointSets(iGameSceneBase.StartPointPath));
        row.Must("sp_cfg_sky", PointSets(iGameSceneBase.StartPointPath));
        row.Must("hp_cfg_def", PointSets(iGameSceneBase.HoverPointPath, FewestHoverPoints));
        row.May("tpbegin_cfg", PointSets(iGameSceneBase.TriggerPointPath));
        row.May("tpend_cfg", PointSets(iGameSceneBase.TriggerPointPath));
        if (row.Text("isskyscene") == "true")
            row.Needs("nav_plane");
    }

    static Domain PointSets(string path, int fewest = 1) =>
        Ids($"set of {fewest} or more points", id => WaveRules.PointIds(path + id).Count >= fewest);

    void CheckMission(CheckedRow row)
    {
        var task = Data.GetTaskInfo(row.Int("task"));
        bool isListed = Data.m_GameLevelCenter.GetGroupID(row.Id) > 0;
        row.Require(isListed != task is CTaskInfoInfinite, "the areas must list every level that can be won, and no other");
        if (task is CTaskInfoCollect)
            row.Needs("tpbegin_cfg", "tpend_cfg");
        if (task is not CTaskInfoDefence)
            return;
        row.Needs("tpend_cfg");
        row.Within("scenename", row.Text("scenename") + "_ZhaLan", Below("fence", "Artist/Custom/"));
    }

    void CheckLimits(List<CheckedRow> limits)
    {
        foreach (var limit in limits)
        {
            limit.Must("type", Of(typeof(LimitType)));
            limit.Must("maxnumber", Positive);
            limit.May("value", limit.Int("type") switch
            {
                LimitType.MobID => Known.Monster,
                LimitType.MobType => Known.Species,
                _ => Anything,
            });
            limit.Require(limit.Int("type") != LimitType.All || limit == limits[^1], "the limit on all monsters hides those after it");
        }
    }

    void CheckRewards(CheckedRow row)
    {
        row.Must("material", Known.Material);
        row.Must("mincount", NotNegative);
        row.Must("maxcount", Positive);
        row.Parallel("material", "mincount", "maxcount");
        int room = PopupLevel_Frame03.MostGoods;
        row.Require(row.Ints("material").Length <= room, $"the map shows {room} rewards at most");
        row.Require(row.Ints("material").Distinct().Count() == row.Ints("material").Length, "a material stands twice");
        row.Require(row.Ints("mincount").Zip(row.Ints("maxcount")).All(count => count.First <= count.Second), "mincount exceeds maxcount");
    }

    void CheckArea(CheckedRow row)
    {
        row.Needs("name");
        row.Must("icon", Ids("landscape", id => id != (int)MainLevelType.None && Enum.IsDefined((MainLevelType)id)));
        row.Must("levellist", Known.Level);
        var expected = Enumerable.Range(row.Id * LevelMap.IDsPerMainLevel + 1, LevelMap.LevelsPerMainLevel);
        row.Require(row.Ints("levellist").SequenceEqual(expected), $"the map expects the levels {expected.First()} to {expected.Last()}");
    }

    void CheckTask(CheckedRow row)
    {
        row.Needs("name", "desc");
        row.MayList("FinishList", Of(typeof(kTaskFail)), Of(typeof(kTaskFail)), Of(typeof(kTaskFail)));
        row.Parallel("FinishList", "FinishValueList");
        row.Parallel("IDList", "NUMList");
        row.May("NUMList", Positive);
        var limits = row.Ints("FinishList").Zip(row.Ints("FinishValueList")).Where(fail => fail.First == kTaskFail.Time).ToList();
        row.Require(limits.TrueForAll(limit => limit.Second > 0), "a time limit needs its seconds");
        switch (row.Int("type"))
        {
            case kTaskType.Collect: row.Must("IDList", Known.Egg); break;
            case kTaskType.Hunter: row.Must("IDList", Known.Monster); break;
            case kTaskType.Defence: row.Must("ZhaLanLife", Positive); break;
            case kTaskType.Survival: row.Require(limits.Count > 0, "a survival needs a time limit"); break;
        }
    }
}
