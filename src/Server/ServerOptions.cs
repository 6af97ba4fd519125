using System.Globalization;
using System.Net;

namespace Zelko.Server;

/// <summary>What is wrong with the options, the data folder, a port or the database, in one line for whoever starts the server.</summary>
public sealed class StartFailure(string reason) : Exception(reason.ReplaceLineEndings(" "));

/// <summary>What the command line asks for.</summary>
public sealed record ServerOptions
{
    /// <summary>One option: how it reads in the help, and the options with its value; null for a value that does not fit.</summary>
    sealed record Option(string Name, string Value, string Help, Func<ServerOptions, string, ServerOptions?> Take);

    static readonly Option[] All =
    [
        new("--listen", "ADDRESS", "listen on this address only",
            (o, text) => IPAddress.TryParse(text, out var address) ? o with { Listen = address } : null),
        new("--port", "N", $"the HTTP port ({ServerFiles.UsualPort}); rooms use N+1; 0 picks two free ports",
            (o, text) => PortOf(text) is < ushort.MaxValue and { } port ? o with { Port = port } : null),
        new("--data", "FOLDER", "where zelko.db, config.xml and tables/ lie",
            (o, text) => o with { Data = text }),
        new("--database", "TEXT", "a PostgreSQL connection string, in place of zelko.db; or set ZELKO_DATABASE",
            (o, text) => o with { Database = text }),
        new("--rooms", "HOST:PORT,...", "the room servers to offer, in place of this one",
            (o, text) => HostsOf(text) is { } hosts ? o with { Rooms = hosts } : null),
        new("--cert", "FILE", "a PEM certificate; the HTTP port then speaks only HTTPS",
            (o, text) => o with { Certificate = text }),
        new("--key", "FILE", "the certificate's PEM key",
            (o, text) => o with { Key = text }),
    ];

    /// <summary>Null for all addresses.</summary>
    public IPAddress? Listen { get; init; }

    public int Port { get; init; } = ServerFiles.UsualPort;
    public string Data { get; init; } = Path.Combine(UserData, "ZelkoServer");
    public string? Database { get; init; }
    public DnsEndPoint[] Rooms { get; init; } = [];
    public string? Certificate { get; init; }
    public string? Key { get; init; }

    public static string Usage => string.Join('\n', All.Select(option => $"  {$"{option.Name} {option.Value}",-22} {option.Help}"));

    static string UserData =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>These options with the arguments read over them; throws a <see cref="StartFailure"/> at the first mistake.</summary>
    public ServerOptions With(IEnumerable<string> arguments)
    {
        var options = this;
        foreach (string[] pair in arguments.Chunk(2))
        {
            var option = Array.Find(All, each => each.Name == pair[0])
                ?? throw new StartFailure($"unknown option {pair[0]}; --help lists the options");
            options = (pair is [_, { Length: > 0 } value] ? option.Take(options, value) : null)
                ?? throw new StartFailure($"{option.Name} needs {option.Value}");
        }
        return (options.Certificate == null) == (options.Key == null) ? options : throw new StartFailure("--cert and --key go together");
    }

    static int? PortOf(string text) => ushort.TryParse(text, NumberStyles.None, null, out ushort port) ? port : null;

    static DnsEndPoint[]? HostsOf(string list)
    {
        DnsEndPoint[] hosts = [.. list.Split(',').Select(HostOf).OfType<DnsEndPoint>()];
        return hosts.Length == list.Split(',').Length ? hosts : null;
    }

    static DnsEndPoint? HostOf(string text) =>
        Uri.TryCreate("rooms://" + text, UriKind.Absolute, out var uri) && uri.Port > 0 ? new(uri.IdnHost, uri.Port) : null;
}
