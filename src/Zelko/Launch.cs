using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko;

/// <summary>Turns the options into a machine that is set up and a first scene.</summary>
static class Launch
{
    const string TurntableScene = "Turntable";

    static readonly (int X, int Y) UsualSize = (1280, 720);

    public static void SetUpMachine(Options options)
    {
        LogFile.Open(isDetailed: options.Developer || options.Coop != null);
        if (options.Server is { } server)
            AccountServer.Choose(server);
        if (options.Seed is { } seed)
            Chance.Seed(seed);
        Input.TouchControl = options.Touch;
        Developer.Mode = options.Developer;
        var (width, height) = options.Size ?? UsualSize;
        Screen.SetWindowSize(width, height);
    }

    /// <summary>One line on the tables that the resources lack, without which no hunt could start, or null.</summary>
    public static string? FindMissingResources() =>
        Array.Find(iGameData.ShippedTables, table => !Resources.Has(StoredTable.Folder + table)) is { } missing
            ? $"The resources in {Folders.Resources} are missing or incomplete: there is no table \"{missing}\". "
                + "./play makes them; a published game needs its whole folder."
            : null;

    /// <summary>One line on the scene, level, template or clip that the options name and that does not exist, or null.</summary>
    public static string? FindUnknown(Options options) => options switch
    {
        { Scene: { } scene } when !Scenes.Has(scene) => $"unknown scene {scene}; there are {string.Join(", ", Scenes.Names.Order())}",
        { Level: { } level } when iGameApp.GetInstance().m_GameData.GetGameLevelInfo(level) == null => $"unknown level {level}",
        { Template: { } path } when !Resources.Has(path) || Resources.Any(path) is not SceneNode => $"unknown template {path}",
        { Template: { } path, Clip: { } clip } when Resources.Template(path)!.GetBelow<Animation>()?.Has(clip) != true =>
            $"the template {path} has no clip {clip}",
        _ => null,
    };

    /// <summary>Takes half a second, in which other threads load what the first scene will ask for.</summary>
    public static Window? OpenWindow(Options options, out string problem)
    {
        Task[] loading = options.Template == null ? [Task.Run(iGameApp.GetInstance), Task.Run(InterfaceArt.ReadMenuPages)] : [];
        var (width, height) = options.Size ?? UsualSize;
        var window = Window.Open(new("Zelko", width, height, options.Position, InterfaceArt.ProgramIconPath), out problem);
        Task.WaitAll(loading);
        return window;
    }

    public static void OpenFirstScene(Options options)
    {
        if (options.Template is { } path)
        {
            Scenes.Add(TurntableScene, () => { });
            Scenes.LoadNow(TurntableScene);
            Turntable.Show(Resources.Template(path)!, options.Clip);
            return;
        }

        new SceneNode("AdvertHub").Add(options.Developer ? SimulatedAdverts.Install() : new AdvertHubEasy());
        if (options.Bot)
            Bot.Start().Habit = options.Habit ?? BotHabit.Skilled;
        if (options.Coop is { } members)
        {
            BotParty.Equip(iGameApp.GetInstance().m_GameData);
            Bot.Start().Party = new(members);
        }

        if (options.Level is { } level)
        {
            new CampaignForecast(iGameApp.GetInstance().m_GameData).PlayUpTo(level);
            DirectHunt.Start(level);
            return;
        }

        if (Enum.TryParse(options.Scene, out VUISceneType menu) && menu != VUISceneType.Scene_Main)
            MenuShowcase.Prepare(iGameApp.GetInstance().m_GameData);
        else if (options.Scene is { } scene)
            ChooseLevelIn(scene);
        Scenes.LoadNow(options.Scene ?? StartScenes.Boot);
    }

    /// <summary>A place that is opened by its name gets a level that belongs there, if possible one without an opening.</summary>
    static void ChooseLevelIn(string scene)
    {
        var app = iGameApp.GetInstance();
        var forecast = new CampaignForecast(app.m_GameData);
        if (forecast.Levels.Where(level => level.sSceneName == scene).MinBy(level => level.sCutScene != "") is not { } chosen)
            return;
        forecast.PlayUpTo(chosen.nID);
        app.m_GameState.GameLevel = chosen.nID;
    }
}
