/*
 * Runs the map scene by requests and answers: OnStart asks for the top bar and the map, and
 * OnAnswer fills level_map, top_bar and the popups with what returns. Enter lays the map out for
 * hunting or for searching goods, and OfferHunt then waits until it may open the next hunt. ExitOf
 * ties an event to the scene it leads to, and a refused exit ends in popup_message. The handlers
 * and the tutorial go through the same Send and EnterChosenLevel.
 */
using Event = Zelko.VUIEvent.SceneMapEventType;

namespace Zelko;

/// <summary>The map, on which the player chooses the next hunt or looks where a material drops.</summary>
public partial class Scene_Map : MenuScene<Event, BackEvent_SceneMap>
{
    public LevelMap level_map;
    public PopupLevel popup_level_map;
    public VUIButtonClick btn_villiage;

    /// <summary>It is laid out hidden, and its node carries the <see cref="Btn_Popularize"/>.</summary>
    public VUIButtonClick btn_popularize;

    public PopupPopularize popup_popularize;

    /// <summary>Says why co-op cannot be entered.</summary>
    public PopupMessage popup_message;

    public UnlockBlink unlock_blink;

    /// <summary>The points at which the tutorial points on its way to the second and the third hunt.</summary>
    public SceneNode level02_point, level03_point;

    protected override UnlockBlink? NoticeBoard => unlock_blink;

    protected override void OnStart()
    {
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_MapEnterInfo);
        // When HuntOf yields null, no help starts here. A hunt other than SecondHunt takes
        // level03_point, and only the X of the point is passed on.
        if (Tutorial.HuntOf(HelpStep) is { } hunt)
            DoNewHelp((hunt == Tutorial.SecondHunt ? level02_point : level03_point).Position.X);
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneMap(type, wparam, lparam));

    /// <summary>
    /// Events outside this table, such as VUIEvent_LevelInfo or VUIEvent_EnterLevel, give None.
    /// </summary>
    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back or Event.VUIEvent_EnterVilliage => VUISceneType.Scene_MainMenu,
        Event.VUIEvent_EnterGold => VUISceneType.Scene_Gold,
        Event.VUIEvent_EnterEquip => VUISceneType.Scene_Equip,
        Event.VUIEvent_EnterRoleBuy => VUISceneType.Scene_Tavern,
        Event.VUIEvent_EnterWeaponBuy => VUISceneType.Scene_Forge,
        Event.VUIEvent_EnterCoop => VUISceneType.Scene_CoopInputName,
        _ => VUISceneType.None,
    };

    protected override void OnExitRefused(BackEvent_SceneMap answer) => Open(popup_message, answer.str, VUIEvent_HidePopup);

    protected override void OnAnswer(BackEvent_SceneMap answer)
    {
        // An answer that lacks the part its case asks for matches nothing and changes nothing.
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player:
                top_bar.SetAllValue(player);
                level_map.img_hunter.texture = top_bar.img_role.texture;
                break;
            case Event.VUIEvent_MapEnterInfo when answer.info is { map_info: { } map } info:
                m_Notices.Take(info);
                Enter(map);
                break;
            case Event.VUIEvent_LevelInfo when answer.info?.map_info?.level_info is { } mainLevel:
                level_map.SetMainLevelInfo(mainLevel);
                ShowLevels(mainLevel);
                break;
            case Event.VUIEvent_SkipTutorial: OnSkipAnswer(answer.control_success); break;
        }
    }

    void Enter(VUIMapInfo map)
    {
        // A search shows the back button and hides the village button; a hunt does the reverse.
        bool isSearching = map.map_enter_type == MapEnterType.SearchGoods;
        level_map.SetMapEnterInfo(map);
        top_bar.SetBtnBackShow(isSearching);
        btn_villiage.SetShown(!isSearching);
        ShowPromotions(map.popularize_list);
        ChangeUnlockItem();
        // Without level_info there is no hunt to offer, so the popup does not open by itself.
        if (map.level_info is { } hunts)
            Run(OfferHunt(hunts));
    }

    /// <summary>After the news, and when the way to a new main level can be seen, the player need only start the next hunt.</summary>
    IEnumerable<Wait> OfferHunt(VUIMainLevelInfo hunts)
    {
        yield return Wait.Until(() => !unlock_blink.IsShown && !popup_message.IsShown && !popup_popularize.IsShown
            && !Array.Exists(level_map.level_point_list, point => point.IsDrawingWay));
        // The wait can last many frames, in which the scene may have begun to fade or the player
        // may have opened the levels by a click, so both are tested after it.
        if (!is_fade_out && !popup_level_map.IsShown)
            ShowLevels(hunts);
    }

    void ShowPromotions(List<PopularizeType> titles)
    {
        // The titles are set even when the list is empty or the tutorial runs; only the button
        // that leads to them is held back.
        popup_popularize.SetTitles(titles);
        if (titles.Count > 0 && !IsInTutorial)
            btn_popularize.Node.Get<Btn_Popularize>()!.Show();
    }

    void ShowLevels(VUIMainLevelInfo mainLevel)
    {
        // The popup is filled before it opens, so that it does not appear with the rows of an
        // earlier main level.
        popup_level_map.SetInfo(mainLevel);
        Open(popup_level_map, VUIEvent_ClosePopup);
    }

    void EnterChosenLevel()
    {
        // Nothing happens without a chosen row. The fade test keeps a further start from being
        // sent while the scene fades out.
        if (popup_level_map.GetChoose() is not { } row || is_fade_out)
            return;

        Close(popup_level_map, VUIEvent_ClosePopup);
        Log.Info($"Level:{row.GetID()}");
        Send(Event.VUIEvent_EnterLevel, row.GetID());
    }
}
