using System.Net;

namespace Zelko.Server;

/// <summary>The log of what visitors do. An address has an allowance of lines, or a stranger could fill the disk of the saves.</summary>
sealed class VisitorLog(Action<string> log)
{
    readonly AddressLimit lines = new("lines in this log", perSecond: 1, burst: 1000, log);

    public void Write(IPAddress from, string line)
    {
        if (lines.Admits(from, ServerClock.Now))
            log(line);
    }
}
