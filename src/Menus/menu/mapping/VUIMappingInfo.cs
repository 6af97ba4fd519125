namespace Zelko;

/// <summary>What the menus may do and look up without a request: switching scenes, the tutorial's step, pictures and models.</summary>
public sealed partial class VUIMappingInfo
{
    public delegate void SwitchSceneStr(string name);

    public delegate void SwitchSceneInt(int kind);

    public delegate int GoldToCrystal(int gold);

    public delegate void DoNewHelpFunc(NewHelpState step);

    /// <summary>The steps after which the player owns or wears something new, and the last; the others are cheap to repeat.</summary>
    static readonly NewHelpState[] s_arrSavedStep =
    [
        NewHelpState.Help03_ClickWeaponMake,
        NewHelpState.Help06_ClickWeaponEquip,
        NewHelpState.Help13_ClickSkillBuy,
        NewHelpState.Help16_ClickSkillEquip,
        NewHelpState.Help23_ClickGoodsSupplement,
        NewHelpState.Help24_ClickWeaponUpgrade,
        NewHelpState.Help25_ClickBackToVillage,
    ];

    /// <summary>Where the village's camera looked when the player left.</summary>
    Vector3 current_angle = new(354.6f, 189.9f, 0);
    NewHelpState help_state = NewHelpState.None;
    object? current_scene;
    SwitchSceneStr? switch_scene_function_str;
    SwitchSceneInt? switch_scene_function_int;
    GoldToCrystal? gold_to_crystal_function;
    DoNewHelpFunc? do_new_help_function;

    public VUIMappingInfo()
    {
        switch_scene_function_str = DoSwitchSceneStr;
        switch_scene_function_int = DoSwitchSceneInt;
        gold_to_crystal_function = DoGoldToCrystal;
        do_new_help_function = DoNewHelp;
        fire_effect_function = DoFireEffect;
        m_GetAvatarModel = GetAvatarModelFunc;
        m_GetCharacterDefaultAvatar = GetCharacterDefaultAvatarFunc;
    }

    static iGameApp App => iGameApp.GetInstance();

    public static VUIMappingInfo Instance() => Single<VUIMappingInfo>.Instance;

    /// <summary>The scene of a <see cref="VUISceneType"/>; empty for any other number.</summary>
    public string GetSceneName(int id) => id == (int)VUISceneType.None ? "" : Enum.GetName((VUISceneType)id) ?? "";

    public SwitchSceneStr? GetSwitchSceneStr() => switch_scene_function_str;

    public void SetSwitchSceneStr(SwitchSceneStr? function) => switch_scene_function_str = function;

    public void DoSwitchSceneStr(string name) => App.EnterScene(name);

    public SwitchSceneInt? GetSwitchSceneInt() => switch_scene_function_int;

    public void SetSwitchSceneInt(SwitchSceneInt? function) => switch_scene_function_int = function;

    /// <param name="kind">A <see cref="kGameSceneEnum"/>.</param>
    public void DoSwitchSceneInt(int kind) => App.EnterScene((kGameSceneEnum)kind);

    public object? GetCurrentScene() => current_scene;

    public void SetCurrentScene(object? scene) => current_scene = scene;

    public Vector3 GetCurrentAngle() => current_angle;

    public void SetCurrentAngle(Vector3 angle) => current_angle = angle;

    public GoldToCrystal? GetGoldToCrystalFunc() => gold_to_crystal_function;

    public void SetGoldToCrystalFunc(GoldToCrystal? function) => gold_to_crystal_function = function;

    public int DoGoldToCrystal(int gold) => MyUtils.Formula_Gold2Crystal(gold);

    public NewHelpState GetNewHelpState() => help_state;

    /// <summary>Sets the step that the menus show; the save keeps its own.</summary>
    public void SetNewHelpState(NewHelpState step) => help_state = step;

    /// <summary>Counts the shown step as done; outside the tutorial it does nothing.</summary>
    public void NextNewHelpState()
    {
        if (help_state is <= NewHelpState.None or >= NewHelpState.Help_Over)
            return;

        do_new_help_function?.Invoke(help_state);
        if (++help_state == NewHelpState.Help_Over)
            AndroidReturnPlugin.instance.SetSkipTutorialFunc(null);
    }

    public DoNewHelpFunc? GetDoNewHelpFunc() => do_new_help_function;

    public void SetDoNewHelpFunc(DoNewHelpFunc? function) => do_new_help_function = function;

    /// <summary>Notes in the save that a step is done.</summary>
    public void DoNewHelp(NewHelpState step)
    {
        App.m_GameData.m_DataCenter.nTutorialVillageState = (int)step + 1;
        if (s_arrSavedStep.Contains(step))
            App.SaveData();
    }
}
