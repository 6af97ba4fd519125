using Zelko.Server;

if (args.Contains("--help"))
{
    Console.WriteLine($"The server of Zelko: rooms for co-op, cloud saves, name cards and rankings.\n{ServerOptions.Usage}");
    return 0;
}

try
{
    var options = new ServerOptions { Database = Environment.GetEnvironmentVariable("ZELKO_DATABASE") }.With(args);
    await using var server = await ZelkoServer.Start(options, Console.WriteLine);
    Console.WriteLine($"ready {server.Address} rooms {server.RoomPort}");
    await server.WaitForSignal();
    return 0;
}
catch (StartFailure failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
