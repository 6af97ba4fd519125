using System.Net;

namespace Zelko.Server;

/// <summary>An <see cref="Allowance"/> for each address. This machine has no limit.</summary>
public sealed class AddressLimit(double perSecond, double burst)
{
    const int ForgetEveryMilliseconds = 60_000;

    readonly Lock gate = new();
    readonly Dictionary<IPAddress, Allowance> byAddress = [];
    long forgetAt;

    public bool Admits(IPAddress address, long now)
    {
        if (IPAddress.IsLoopback(address))
            return true;

        using var held = gate.EnterScope();
        if (now >= forgetAt)
            ForgetTheIdle(now);
        if (!byAddress.TryGetValue(address, out var allowance))
            byAddress[address] = allowance = new Allowance(perSecond, burst);
        return allowance.TrySpend(now);
    }

    void ForgetTheIdle(long now)
    {
        forgetAt = now + ForgetEveryMilliseconds;
        foreach (var (address, allowance) in byAddress)
            if (allowance.IsFull(now))
                byAddress.Remove(address);
    }
}
