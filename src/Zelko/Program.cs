using Zelko;
using Zelko.Content;

const int ErrorsLogged = 1;
const int BadUsage = 2;
const int NoResources = 4;
const int NoSaveFolder = 5;

Log.Written += Log.ToConsole;
var options = new Options();
if (options.Read(args) is { } mistake)
    return Refusal.End(mistake, BadUsage);
if (options.Help)
    return Refusal.EndWith($"Zelko, a dinosaur hunt.\n{Options.Usage}");

GameContent.Register();
DeveloperScenes.Register();
if (Launch.FindMissingResources() is { } missing)
    return Refusal.End(missing, NoResources);

using var saveFolder = new SaveFolder();
if (saveFolder.Take(options) is { } obstacle)
    return Refusal.End(obstacle, NoSaveFolder);

Launch.SetUpMachine(options);
if (Launch.FindUnknown(options) is { } unknown)
    return Refusal.End(unknown, BadUsage);

string problem = "";
using var window = options.NoWindow ? null : Launch.OpenWindow(options, out problem);
if (problem != "")
    return Refusal.End(problem, Window.NoScreenExitCode);

// Pictures and frame times are compared with those from other screens.
window?.Show(suitsScreen: options is { Size: null, TakesPictures: false, Report: null });
EndSignals.Heed();
Launch.OpenFirstScene(options);
new Session(options, window).Run();
return options.EndsByItself && Log.Errors > 0 ? ErrorsLogged : 0;
