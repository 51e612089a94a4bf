using System.Security.Cryptography;
using System.Text;

namespace Encrypting.Runtime;

/// <summary>
/// Locks a text with a pass phrase. The same two always give the same result: those who unlock it hold nothing but the phrase.
/// </summary>
public static class DataEncrypt
{
    private const int Iterations = 1000;
    private const int KeySize = 32;
    private const int BlockSize = 16;
    private static readonly byte[] Salt = Convert.FromHexString("5E19A0C7D26B8F43");

    /// <summary>In Base64; null for null.</summary>
    public static string? Encrypt(string? plainText, string? password)
    {
        if (plainText is null)
        {
            return null;
        }
        return Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(plainText), Digest(password)));
    }

    public static byte[] Encrypt(byte[] bytesToBeEncrypted, byte[] passwordBytes)
    {
        using Aes aes = Begin(passwordBytes);
        return aes.EncryptCbc(bytesToBeEncrypted, aes.IV);
    }

    /// <summary>The way back. A wrong password is mostly an error, and sometimes nonsense.</summary>
    public static string? Decrypt(string? encryptedText, string? password)
    {
        if (encryptedText is null)
        {
            return null;
        }
        using Aes aes = Begin(Digest(password));
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(encryptedText), aes.IV));
    }

    private static byte[] Digest(string? password) => SHA256.HashData(Encoding.UTF8.GetBytes(password ?? ""));

    private static Aes Begin(byte[] passwordBytes)
    {
        byte[] derived = Rfc2898DeriveBytes.Pbkdf2(passwordBytes, Salt, Iterations, HashAlgorithmName.SHA1, KeySize + BlockSize);
        Aes aes = Aes.Create();
        (aes.Key, aes.IV) = (derived[..KeySize], derived[KeySize..]);
        return aes;
    }
}
