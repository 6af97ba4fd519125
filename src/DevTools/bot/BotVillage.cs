using static Zelko.MenuPointer;
using Deed = System.Collections.Generic.IEnumerable<Zelko.Engine.Wait>;

namespace Zelko;

/// <summary>The bot between two hunts: with the pointer it follows the tutorial, claims, shops and chooses a level.</summary>
public sealed class BotVillage
{
    /// <summary>Long enough for a popup to open, for a row to come to rest, and for no double click.</summary>
    const float Breath = 0.5f;

    /// <summary>After so many deeds in one scene the bot is stuck, says so, and leaves.</summary>
    const int Patience = 500;

    /// <summary>How often in a row it earns in an old level what a new one calls for.</summary>
    const int MostRepeats = 2;

    /// <summary>It looks for rewards after so many hunts, if no errand has brought it to the village.</summary>
    const int LongestAbsence = 5;

    /// <summary>The handlers of what lies over a scene and is clicked away first.</summary>
    static readonly string[] Interruptions =
    [
        nameof(Scene_Main.VUIEvent_CloseWarnning),
        nameof(Scene_Main.VUIEvent_PopupServerOK),
        nameof(Scene_MainMenu.VUIEvent_HideUnlockBlink),
        nameof(Scene_MainMenu.VUIEvent_CloseReview),
        nameof(Scene_MainMenu.VUIEvent_ClickDailyLoginBonus),
        nameof(Scene_MainMenu.VUIEvent_CloseSale),
        nameof(Scene_Forge.VUIEvent_CloseGoEquip),
        nameof(Scene_Forge.VUIEvent_CloseGoldToCrystal),
        nameof(Scene_Forge.VUIEvent_CloseCrystalNoEnough),
        nameof(Scene_Forge.VUIEvent_CloseWeaponSupplement),
    ];

    /// <summary>Where it has been since the last hunt: each place gets one try.</summary>
    readonly HashSet<string> visited = [];

    IEnumerator<Wait>? deed;
    Metronome thoughts = new(Breath);
    MenuScene? scene;

    /// <summary>Made anew in every scene where it arrives.</summary>
    BotPlan plan = null!;

    int deeds, repeats, huntsAway;

    static iGameData Data => iGameApp.GetInstance().m_GameData;

    /// <summary>The button that puts away what lies over the scene, if anything does.</summary>
    public static VUIButton? Interruption() => Interruptions.SelectMany(Buttons).FirstOrDefault();

    /// <summary>Goes on for a frame; false while no menu is on the screen.</summary>
    public bool Step()
    {
        if (deed?.MoveNext() == true)
            return true;

        deed = null;
        if (Scene is not { } shown || Dialog.IsOpen)
            return false;

        if (thoughts.Tick(Clock.RealDelta) && shown.IsReady)
        {
            if (shown != scene)
                Arrive(shown);
            deed = (ClickFirst(nameof(shown.VUIEvent_ClickNewHelp)) ?? ClickFirst(Interruptions) ?? Decide(shown))?.GetEnumerator();
        }
        return true;
    }

    /// <summary>Tells it that a hunt is on, after which every place is worth a visit again.</summary>
    public void OnHunt()
    {
        if (scene == null)
            return;

        repeats = iGameApp.GetInstance().m_GameState.GameLevel == plan.Frontier ? 0 : repeats + 1;
        huntsAway++;
        visited.Clear();
        scene = null;
    }

    void Arrive(MenuScene shown)
    {
        (scene, plan, deeds) = (shown, new(Data), 0);
        visited.Add(shown.GetType().Name);
        if (shown is Scene_MainMenu)
            huntsAway = 0;
    }

    Deed? Decide(MenuScene shown)
    {
        if (++deeds == Patience)
            Log.Warning($"The bot is stuck in {shown.GetType().Name}.");

        return shown switch
        {
            Scene_Main => ClickFirst(nameof(Scene_Main.VUIEvent_Enter)),
            _ when deeds >= Patience => PressEscape(),
            Scene_MainMenu hub => Claim(hub)
                ?? (Errand(hub) is { } house ? Visit(hub.camera_village.lens, house) : ClickFirst(nameof(hub.VUIEvent_Map))),
            Scene_Map map => OnMap(map),
            Scene_Forge forge => BotShops.InForge(forge, plan) ?? PressEscape(),
            Scene_Skill shop => BotShops.InSkillShop(shop, plan) ?? PressEscape(),
            Scene_Equip camp => BotShops.InCamp(camp, plan) ?? PressEscape(),
            Scene_Stash stash => BotShops.InStash(stash, plan) ?? PressEscape(),
            _ => null,
        };
    }

    Deed? Claim(Scene_MainMenu hub)
    {
        if (hub.popup_achievement.IsShown)
            return Collect(hub.popup_achievement, nameof(hub.VUIEvent_TakeAchievement), nameof(hub.VUIEvent_CloseAchievement));
        if (hub.popup_daily_missions.IsShown)
            return Collect(hub.popup_daily_missions, nameof(hub.VUIEvent_TakeDailyMissionsAward), nameof(hub.VUIEvent_CloseDailyMissions));

        return hub.effect_achievement_bg.Active ? ClickFirst(nameof(hub.VUIEvent_Acheviement))
            : hub.effect_daily_missions_bg.Active ? ClickFirst(nameof(hub.VUIEvent_DailyMissions))
            : null;
    }

    Deed? Collect(MenuPopup popup, string take, string close)
    {
        if (popup.Node.GetAllBelow<VUIButton>().Find(button => button.invokeFunctionName == take && !button.m_bDisable) is { } reward)
            return BotShops.Reach(reward, reward.GetControlInParent<VUIScrollList>()!);

        plan = new(Data);
        return ClickFirst(close);
    }

    /// <summary>Packing comes after buying, and selling last, when the recipes have taken what they need.</summary>
    VillageHouse? Errand(Scene_MainMenu hub) =>
        plan.Craft != null && !visited.Contains(nameof(Scene_Forge)) ? hub.go_forge
        : plan.Skill != null && !visited.Contains(nameof(Scene_Skill)) ? hub.go_skill
        : plan.MustPack && !visited.Contains(nameof(Scene_Equip)) ? hub.go_camp
        : plan.Sale != null && !visited.Contains(nameof(Scene_Stash)) ? hub.go_stash
        : null;

    /// <summary>A house out of sight has no label to go by, only a side.</summary>
    static Deed Visit(Camera lens, VillageHouse house)
    {
        var way = house.Node.Position - lens.Node.Position;
        return house.go_name.Node.GetAbove<WorldTag>()!.IsInSight
            ? Approach(PixelOf(house.go_name.Node))
            : Approach(Vector2.UnitX * (Vector3.Dot(way, lens.Node.Right) > 0 ? Screen.Width : 0));
    }

    Deed? OnMap(Scene_Map map)
    {
        bool hasErrands = plan.Craft != null || plan.Skill != null || plan.MustPack || plan.Sale != null;
        if ((hasErrands || huntsAway >= LongestAbsence) && !visited.Contains(nameof(Scene_MainMenu)))
            return map.popup_level_map.IsShown ? PressEscape() : ClickFirst(nameof(map.VUIEvent_EnterVilliage));

        int level = plan.Shortfall is { } lack && repeats < MostRepeats && new CampaignForecast(Data).SourceOf(lack) is { } source
            ? source.nID
            : plan.Frontier;
        var popup = map.popup_level_map;
        if (!popup.IsShown)
            return Approach(PixelOf(map.level_map.PointOf(LevelMap.FindSecondaryLevelInMainLevel(level))!.btn_level.Node));

        return popup.popup_level_item_list.Find(row => row.GetID() == level) is not { } wanted ? PressEscape()
            : Click(popup.GetChoose() == wanted ? popup.btn_start : wanted.btn_select);
    }

    /// <summary>Clicks something of a view that can be dragged sideways, or drags it toward the middle.</summary>
    static Deed Approach(Vector2 pixel)
    {
        const float Reach = 0.38f, Stroke = 0.2f;
        const int Frames = 12;
        var middle = Screen.Size / 2;
        float aside = (pixel.X - middle.X) / Screen.Width;
        var stroke = Vector2.UnitX * MathF.Sign(aside) * Stroke * Screen.Width;
        return MathF.Abs(aside) < Reach ? Click(pixel) : Drag(middle, middle - stroke, Frames);
    }
}
