using System.Security.Cryptography;
using System.Text;

namespace Zelko;

/// <summary>DES in CBC mode under a key of 8 characters, with a random IV in front. Too weak to keep a secret.</summary>
public static class DESUtils
{
    const int BlockSize = 8;

    public static string Encrypt(string pToEncrypt, string sKey)
    {
        using var cipher = CipherOf(sKey);
        byte[] iv = RandomNumberGenerator.GetBytes(BlockSize);
        return Convert.ToBase64String([.. iv, .. cipher.EncryptCbc(Encoding.UTF8.GetBytes(pToEncrypt), iv)]);
    }

    public static string Decrypt(string pToDecrypt, string sKey)
    {
        byte[] bytes = Convert.FromBase64String(pToDecrypt);
        if (bytes.Length < BlockSize)
            throw new CryptographicException("the cipher text is cut short");

        using var cipher = CipherOf(sKey);
        return Encoding.UTF8.GetString(cipher.DecryptCbc(bytes.AsSpan(BlockSize), bytes.AsSpan(0, BlockSize)));
    }

    static DES CipherOf(string key)
    {
        var cipher = DES.Create();
        cipher.Key = Encoding.ASCII.GetBytes(key);
        return cipher;
    }
}
