using Zelko.Server;

if (args.Contains("--help"))
{
    Console.WriteLine($"The server of Zelko: rooms for co-op, cloud saves, name cards and rankings.\n{ServerOptions.Usage}");
    return 0;
}

try
{
    using var log = new ServerLog();
    var options = new ServerOptions { Database = Environment.GetEnvironmentVariable("ZELKO_DATABASE") }.With(args);
    await using (var server = await ZelkoServer.Start(options, log.Write))
    {
        log.Say($"ready {server.Address} rooms {server.RoomPort}");
        log.Write($"takes {server.MostPlayers} players at once");
        await server.WaitForSignal();
    }
    log.Write("stopped");
    return 0;
}
catch (StartFailure failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
