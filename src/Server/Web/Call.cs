using System.Net;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Zelko.Server;

/// <summary>One request for an action, with its body deciphered.</summary>
sealed class Call(HttpRequest request, IPAddress from, byte[] body)
{
    const string Scheme = "Bearer ";
    const int SecretDigits = 64;

    public IPAddress From => from;
    public string Action => request.Query["action"].ToString();
    public string Base => WebGate.BaseOf(request);

    public Fields Body => field ??= new(body);

    /// <summary>The object in the query's "json".</summary>
    public Fields Query => field ??= new(Encoding.UTF8.GetBytes(request.Query["json"].ToString()));

    /// <summary>All that the server ever keeps of a secret; null when the caller has shown none.</summary>
    public string? SecretHash
    {
        get
        {
            string header = request.Headers.Authorization.ToString();
            string secret = header.StartsWith(Scheme, StringComparison.Ordinal) ? header[Scheme.Length..] : "";
            return secret.Length == SecretDigits && secret.All(char.IsAsciiHexDigitLower)
                ? Convert.ToHexStringLower(SHA256.HashData(Encoding.ASCII.GetBytes(secret)))
                : null;
        }
    }
}
