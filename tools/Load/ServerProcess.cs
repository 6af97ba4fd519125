namespace Zelko.Load;

/// <summary>A server in a process of its own, so that its memory and its time can be told from those of the load.</summary>
sealed class ServerProcess : IDisposable
{
    public ServerProcess(string? database = null)
    {
        string[] arguments = [typeof(ZelkoServer).Assembly.Location, "--listen", "127.0.0.1", "--port", "0", "--data", Data];
        Process = Process.Start(new ProcessStartInfo("dotnet", arguments)
        {
            RedirectStandardOutput = true,
            Environment = { ["ZELKO_DATABASE"] = database },
        })!;
        (Address, RoomPort) = Process.StandardOutput.ReadLine()?.Split(' ') is ["ready", var address, "rooms", var port]
            ? (address, int.Parse(port))
            : throw new InvalidOperationException("the server did not start");
        _ = Process.StandardOutput.BaseStream.CopyToAsync(Console.OpenStandardOutput());
    }

    public string Data { get; } = Directory.CreateTempSubdirectory("zelko-load-").FullName;
    public Process Process { get; }
    public string Address { get; }
    public int RoomPort { get; }

    public void Dispose()
    {
        Process.Kill();
        Process.WaitForExit();
        Directory.Delete(Data, recursive: true);
    }
}
