using System.Security.Cryptography;
using System.Text;

namespace Zelko;

/// <summary>The form in which tables and configuration are shipped and served: their XML compressed, then enciphered.</summary>
public static class StoredForm
{
    /// <summary>Far above the largest table; a hostile text could otherwise inflate until memory runs out.</summary>
    const int MaxInflatedBytes = 32 << 20;

    const int DigestBytes = 15;

    public static string Pack(string xml) => XXTEAUtils.Encrypt(Zip(xml), BuildSettings.TableKey);

    /// <summary>Undoes <see cref="Pack"/>; throws when the text is damaged.</summary>
    public static string Unpack(string stored) => UnZip(XXTEAUtils.Decrypt(stored, BuildSettings.TableKey));

    /// <summary>Compresses a text into Base64.</summary>
    public static string Zip(string text) => Convert.ToBase64String(Zlib.Deflate(Encoding.UTF8.GetBytes(text)));

    /// <summary>Undoes <see cref="Zip"/>; throws when the text is damaged.</summary>
    public static string UnZip(string zipped) => Encoding.UTF8.GetString(
        Zlib.Inflate(Convert.FromBase64String(zipped), MaxInflatedBytes)
            ?? throw new InvalidDataException($"text is damaged, cut short, or inflates to more than {MaxInflatedBytes} bytes"));

    /// <summary>The digest by which the server lists a table: the first 30 digits of its MD5.</summary>
    public static string Digest(string stored) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(stored)), 0, DigestBytes);
}
