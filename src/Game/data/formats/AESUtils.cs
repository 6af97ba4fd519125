using System.Security.Cryptography;
using System.Text;

namespace Zelko;

/// <summary>AES in CBC mode for bytes, texts and files.</summary>
/// <remarks>Under a password, a random salt stands in front of the cipher bytes; key and IV are derived from both.</remarks>
public static class AESUtils
{
    const int SaltSize = 16;
    const int KeySize = 32;
    const int BlockSize = 16;
    const int Iterations = 600_000;

    public static byte[] Encrypt(byte[] clearData, byte[] Key, byte[] IV)
    {
        using var cipher = CipherOf(Key);
        return cipher.EncryptCbc(clearData, IV);
    }

    public static byte[] Decrypt(byte[] cipherData, byte[] Key, byte[] IV)
    {
        using var cipher = CipherOf(Key);
        return cipher.DecryptCbc(cipherData, IV);
    }

    public static byte[] Encrypt(byte[] clearData, string Password)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(SaltSize);
        var (key, iv) = Derive(Password, salt);
        return [.. salt, .. Encrypt(clearData, key, iv)];
    }

    public static byte[] Decrypt(byte[] cipherData, string Password)
    {
        if (cipherData.Length < SaltSize)
            throw new CryptographicException("the cipher bytes are cut short");

        var (key, iv) = Derive(Password, cipherData[..SaltSize]);
        return Decrypt(cipherData[SaltSize..], key, iv);
    }

    public static string Encrypt(string clearText, string Password) =>
        Convert.ToBase64String(Encrypt(Encoding.Unicode.GetBytes(clearText), Password));

    public static string Decrypt(string cipherText, string Password) =>
        Encoding.Unicode.GetString(Decrypt(Convert.FromBase64String(cipherText), Password));

    public static void Encrypt(string fileIn, string fileOut, string Password) =>
        File.WriteAllBytes(fileOut, Encrypt(File.ReadAllBytes(fileIn), Password));

    public static void Decrypt(string fileIn, string fileOut, string Password) =>
        File.WriteAllBytes(fileOut, Decrypt(File.ReadAllBytes(fileIn), Password));

    static Aes CipherOf(byte[] key)
    {
        var cipher = Aes.Create();
        cipher.Key = key;
        return cipher;
    }

    static (byte[] Key, byte[] IV) Derive(string password, byte[] salt)
    {
        byte[] material = Rfc2898DeriveBytes.Pbkdf2(password, salt, Iterations, HashAlgorithmName.SHA256, KeySize + BlockSize);
        return (material[..KeySize], material[KeySize..]);
    }
}
