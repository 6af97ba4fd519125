/*
 * Shows the map and turns its choices into requests, whose answers VUIEvent_SetUIInfo sorts by
 * name. The entry answer decides between the normal map and the search for a material. A level
 * answer fills popup_level_map and opens it, and EnterChosenLevel then sends the row chosen there.
 * Requests for other scenes share one case through Targets, except that a refused co-op with a
 * reason shows that reason instead. The tutorial's two hunts follow the same path, with the help
 * standing in for the clicks.
 */
namespace Zelko;

/// <summary>The map, on which the player chooses the next hunt or looks where a material drops.</summary>
public partial class Scene_Map : MenuScene<BackEvent_SceneMap>
{
    /// <summary>Where each request for another scene leads unless its answer says otherwise.</summary>
    static readonly Dictionary<SceneMapEventType, string> Targets = new()
    {
        [SceneMapEventType.VUIEvent_Back] = Hub,
        [SceneMapEventType.VUIEvent_EnterVilliage] = Hub,
        [SceneMapEventType.VUIEvent_EnterRoleBuy] = "Scene_Tavern",
        [SceneMapEventType.VUIEvent_EnterWeaponBuy] = "Scene_Forge",
        [SceneMapEventType.VUIEvent_EnterEquip] = "Scene_Equip",
        [SceneMapEventType.VUIEvent_EnterGold] = "Scene_Gold",
        [SceneMapEventType.VUIEvent_EnterCoop] = "Scene_CoopInputName",
    };

    public Top_Bar top_bar;
    public LevelMap level_map;
    public PopupLevel popup_level_map;
    public VUIButtonClick btn_villiage;
    public VUIButtonClick btn_popularize;
    public PopupPopularize popup_popularize;

    /// <summary>Says why co-op cannot be entered.</summary>
    public PopupMessage popup_message;

    /// <summary>The points at which the tutorial points on its way to the second and the third hunt.</summary>
    public SceneNode level02_point, level03_point;

    protected override void OnStart()
    {
        Send(SceneMapEventType.VUIEvent_TopBar);
        Send(SceneMapEventType.VUIEvent_MapEnterInfo);
        // Help starts here for the two steps that choose a hunt, and is given the X of that hunt's
        // point on the map. At other steps OnStart shows none.
        if (HelpStep is NewHelpState.Help09_ClickLevel02 or NewHelpState.Help19_ClickLevel03)
            DoNewHelp((HelpStep == NewHelpState.Help09_ClickLevel02 ? level02_point : level03_point).Position.X);
    }

    void Send(SceneMapEventType type, int wparam = 0) => Publish(new SendEvent_SceneMap(type, wparam));

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneMap answer)
    {
        switch (answer.name)
        {
            case SceneMapEventType.VUIEvent_TopBar when answer.info?.player_info is { } player:
                top_bar.SetAllValue(player);
                // Taken after SetAllValue has filled the bar, so that the hunter on the map has
                // the same picture as the bar.
                level_map.img_hunter.texture = top_bar.img_role.texture;
                break;
            case SceneMapEventType.VUIEvent_MapEnterInfo when answer.info?.map_info is { } map:
                Enter(map);
                break;
            case SceneMapEventType.VUIEvent_LevelInfo when answer.info?.map_info?.level_info is { } mainLevel:
                level_map.SetMainLevelInfo(mainLevel);
                ShowLevels(mainLevel);
                break;
            case SceneMapEventType.VUIEvent_SkipTutorial:
                OnSkipAnswer(answer.control_success);
                break;
            // Has to stand above the lookup in Targets, which also holds co-op. A success, or a
            // refusal without text, passes on to that lookup.
            case SceneMapEventType.VUIEvent_EnterCoop when answer is { control_success: false, str.Length: > 0 }:
                popup_message.ShowPopupYes(answer.str);
                PushClose(VUIEvent_HidePopup);
                break;
            case var type when Targets.TryGetValue(type, out string? target):
                OnSceneAnswer(answer.control_success, answer.wparam, target);
                break;
        }
    }

    /// <summary>
    /// Sets the map up for how it was entered. In a search for goods the back button takes the
    /// place of the village button; otherwise it is the other way round.
    /// </summary>
    void Enter(VUIMapInfo map)
    {
        bool isSearching = map.map_enter_type == MapEnterType.SearchGoods;
        level_map.SetMapEnterInfo(map);
        top_bar.SetBtnBackShow(isSearching);
        btn_villiage.SetShown(!isSearching);
        // Hidden when there is nothing to list, and during the tutorial, where it would lead the
        // player off the path.
        btn_popularize.SetShown(map.popularize_list.Count > 0 && !IsInTutorial);
        popup_popularize.SetTitles(map.popularize_list);
    }

    void ShowLevels(VUIMainLevelInfo mainLevel)
    {
        popup_level_map.SetInfo(mainLevel);
        Open(popup_level_map, VUIEvent_ClosePopup);
    }

    void EnterChosenLevel()
    {
        // Nothing is sent without a chosen row, or once the scene is fading out, so a late click
        // cannot ask for a second level.
        if (popup_level_map.GetChoose() is not { } row || is_fade_out)
            return;

        Close(popup_level_map, VUIEvent_ClosePopup);
        Log.Info($"Level:{row.GetID()}");
        Send(SceneMapEventType.VUIEvent_EnterLevel, row.GetID());
    }

    protected override void DoHelpStep(NewHelpState step)
    {
        const int SecondHunt = 1002, ThirdHunt = 1003;
        switch (step)
        {
            case NewHelpState.Help09_ClickLevel02 or NewHelpState.Help19_ClickLevel03:
                // Help09 gives hunt 1002 and Help19 gives 1003. These are secondary levels, while
                // the request wants the main level that holds them, hence the search in LevelMap.
                // The answer opens the popup through ShowLevels.
                int hunt = step == NewHelpState.Help09_ClickLevel02 ? SecondHunt : ThirdHunt;
                Send(SceneMapEventType.VUIEvent_LevelInfo, LevelMap.FindSecondaryLevelInMainLevel(hunt));
                NextHelpStep();
                break;
            case NewHelpState.Help10_ClickPlayLevel02 or NewHelpState.Help20_ClickPlayLevel03:
                EnterChosenLevel();
                // The player is on the way to the hunt, so the state is moved on in Mapping and
                // the help is taken down, with no further step shown on the map.
                Mapping.NextNewHelpState();
                popup_new_help?.Hide();
                break;
        }
    }

    protected override void RequestSkip() => Send(SceneMapEventType.VUIEvent_SkipTutorial);
}
