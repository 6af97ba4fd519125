namespace Zelko;

/// <summary>The map's strip: one point for each main level, in five areas of which those not yet reached lie under a mask.</summary>
public class LevelMap : Component
{
    public const int MainLevels = 20;
    public const int LevelsPerMainLevel = 10;
    public const int IDsPerMainLevel = 1000;

    /// <summary>The strip's x stays between the right border's less the one and the left border's plus the other.</summary>
    public const float RightInset = 896, LeftInset = 240;

    public static readonly int[] LastLevelsOfAreas = [2, 5, 10, 15, MainLevels];

    public LevelPoint[] level_point_list;

    /// <summary>By area: what covers all the areas after it.</summary>
    public SceneNode[] mask_list;

    /// <summary>By area: says that the material which is searched for lies there.</summary>
    public SceneNode[] sign_list;

    public SceneNode left_border;
    public SceneNode right_border;
    public SceneNode pass_effect_template;
    public LevelPointCoop? coop_point;

    /// <summary>Stands over the point that the player has come to, and holds the hunter's face.</summary>
    public SceneNode go_hunter;

    public VUIMeshSprite img_hunter;

    /// <summary>Tells what a search has found; it stands on the plate that is its parent.</summary>
    public VUILabel label_search;

    public static int FindLevelInArea(int mainLevel) => mainLevel < 1 ? 0 : 1 + LastLevelsOfAreas[..^1].Count(last => mainLevel > last);

    /// <summary>The main level that holds a level, or 0.</summary>
    public static int FindSecondaryLevelInMainLevel(int levelID) =>
        Math.DivRem(levelID, IDsPerMainLevel) is (>= 1 and <= MainLevels and var main, >= 1 and <= LevelsPerMainLevel) ? main : 0;

    public static bool FindSecondaryLevelIsLastLevel(int levelID, int mainLevel) =>
        levelID == mainLevel * IDsPerMainLevel + LevelsPerMainLevel;

    public void SetMapEnterInfo(VUIMapInfo map_info)
    {
        if (PointOf(map_info.main_level_id) is not { } current)
        {
            Log.Error($"error! you have no open level!! {map_info.main_level_id} is no point of the map");
            return;
        }

        var next = map_info.map_enter_type == MapEnterType.OpenNewLevel ? PointOf(map_info.main_level_id_next) : null;
        var frontier = next ?? current;
        int area = FindLevelInArea(frontier.level_id);
        foreach (var point in level_point_list.Where(point => FindLevelInArea(point.level_id) <= area))
            ShowProgress(point, map_info, frontier.level_id);
        ShowMask(area);

        if (map_info.map_enter_type == MapEnterType.SearchGoods)
        {
            var found = ShowSearch(map_info, current);
            Center(PointOf(map_info.main_level_camera_stop)?.Node ?? found);
            return;
        }

        go_hunter.Active = true;
        go_hunter.MoveTo(frontier.Node.LocalPosition.X, frontier.Node.LocalPosition.Y);
        Center((next ?? PointOf(map_info.main_level_camera_stop) ?? current).Node);
        if (next == null)
        {
            current.OpenLevelAnimation(!IsWon(map_info, current.level_id));
            return;
        }

        current.PlayPassSignAnimation(pass_effect_template);
        current.ShowWayPoint(next);
    }

    static void ShowProgress(LevelPoint point, VUIMapInfo map, int frontier)
    {
        int id = point.level_id;
        bool isPassed = id < map.main_level_id;
        point.SetLevelPointState(isPassed ? LevelPointState.Passed : id <= frontier ? LevelPointState.Open : LevelPointState.Disable);
        point.ShowWayPoint(isPassed);
        point.ShowPassSign(isPassed || (id == frontier && IsWon(map, id)));
        point.ShowPassLevelText(id <= frontier);
        point.SetPassLevelText(map.main_level_progress_list?.GetValueOrDefault(id) ?? 0);
    }

    /// <summary>Whether a main level is won to its last level although no other has opened after it: the campaign is at its end.</summary>
    static bool IsWon(VUIMapInfo map, int mainLevel) =>
        map.secondary_level_pass && FindSecondaryLevelIsLastLevel(map.secondary_level_id, mainLevel);

    /// <summary>Marks where the material drops, and answers what to look at: the last place in reach, or else the first beyond.</summary>
    SceneNode ShowSearch(VUIMapInfo map, LevelPoint current)
    {
        int[] drops = map.level_goods_drop_list ?? [];
        int area = FindLevelInArea(current.level_id);
        var found = level_point_list.Where(point => drops.Contains(point.level_id)).ToList();
        found.ForEach(point => point.ShowDropSign(FindLevelInArea(point.level_id) <= area));

        var inReach = found.FindLast(point => point.level_id <= current.level_id);
        label_search.Node.Parent?.Active = true;
        label_search.Text = $"{map.search_name}\n" + (inReach, found.Count) switch
        {
            ({ }, _) => map.monster_drop ? "Beasts in the marked stages carry it." : "It drops in the marked stages.",
            (_, > 0) => "It drops further along the way.",
            _ => map.coop_drop ? "It drops in co-op hunts." : "No hunt on this map drops it.",
        };

        var shown = inReach ?? found.FirstOrDefault() ?? current;
        return FindLevelInArea(shown.level_id) > area ? ShowSign(FindLevelInArea(shown.level_id)) : shown.Node;
    }

    /// <summary>Shows the sign of one area alone, and answers it.</summary>
    public SceneNode ShowSign(int area)
    {
        ShowOnly(sign_list, area);
        sign_list[area - 1].Get<LevelMapSign>()?.PlaySignAnimation();
        return sign_list[area - 1];
    }

    public void ShowMask(int area) => ShowOnly(mask_list, area);

    static void ShowOnly(SceneNode[] byArea, int area)
    {
        foreach (var (index, node) in byArea.Index())
            node.Active = index + 1 == area;
    }

    /// <summary>The co-op point keeps the look that the scene gives it.</summary>
    public void ShowLevelCoop(bool show) { }

    /// <summary>Leaves a main level's record with its point, so that it is asked for once in a visit.</summary>
    public void SetMainLevelInfo(VUIMainLevelInfo info) => PointOf(info.id)?.SetMainLevelInfo(info);

    /// <summary>The main level in the middle of the screen.</summary>
    public int LevelInSight => level_point_list.MinBy(point => MathF.Abs(point.Node.Position.X))!.level_id;

    public LevelPoint? PointOf(int mainLevel) => Array.Find(level_point_list, point => point.level_id == mainLevel);

    void Center(SceneNode part) => SetScreenPos(part.Position.X, 0, 0);

    public void SetScreenPos(float x, float y, float z) => Move(-new Vector3(x, y, z));

    public void MoveScreen(float dx, float dy) => Move(new(dx, dy, 0));

    void Move(Vector3 way)
    {
        var place = Node.LocalPosition + way;
        place.X = Math.Max(Math.Min(place.X, left_border.LocalPosition.X + LeftInset), right_border.LocalPosition.X - RightInset);
        Node.LocalPosition = place;
    }
}
