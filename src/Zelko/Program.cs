using Zelko;
using Zelko.Content;

const int ErrorsLogged = 1;
const int BadUsage = 2;

var options = new Options();
if (options.Read(args) is { } mistake)
    return Refuse(mistake, BadUsage);
if (options.Help)
{
    Console.WriteLine($"Zelko, a dinosaur hunt.\n{Options.Usage}");
    return 0;
}

GameContent.Register();
Launch.SetUpMachine(options);
if (Launch.FindUnknown(options) is { } unknown)
    return Refuse(unknown, BadUsage);

string problem = "";
using var window = options.NoWindow ? null : Window.Open(Launch.WindowFor(options), out problem);
if (problem != "")
    return Refuse(problem, Window.NoScreenExitCode);

Launch.OpenFirstScene(options);
new Session(options, window).Run();
return options.EndsByItself && Log.Errors > 0 ? ErrorsLogged : 0;

static int Refuse(string reason, int exitCode)
{
    Console.Error.WriteLine(reason);
    return exitCode;
}
