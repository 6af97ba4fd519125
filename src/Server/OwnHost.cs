using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;

namespace Zelko.Server;

/// <summary>What others call this machine.</summary>
static class OwnHost
{
    /// <summary>As it stands in an address. A certificate is good for its own name only.</summary>
    public static string NameFor(IPAddress? listen, X509Certificate2? certificate)
    {
        if (listen != null && !listen.Equals(IPAddress.Any) && !listen.Equals(IPAddress.IPv6Any))
            return listen.AddressFamily == AddressFamily.InterNetworkV6 ? $"[{listen}]" : $"{listen}";

        string? name = certificate?.GetNameInfo(X509NameType.DnsName, forIssuer: false);
        return string.IsNullOrEmpty(name) || name.StartsWith('*') ? $"{InNetwork() ?? IPAddress.Loopback}" : name;
    }

    /// <summary>Networks that lead nowhere, such as those between containers, come last.</summary>
    static IPAddress? InNetwork() => (
        from card in NetworkInterface.GetAllNetworkInterfaces()
        where card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback
        let network = card.GetIPProperties()
        orderby network.GatewayAddresses.Count descending
        from own in network.UnicastAddresses
        where own.Address.AddressFamily == AddressFamily.InterNetwork
        select own.Address).FirstOrDefault();
}
