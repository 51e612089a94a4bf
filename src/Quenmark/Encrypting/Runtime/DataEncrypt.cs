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
        byte[] passwordBytes = SHA256.HashData(Encoding.UTF8.GetBytes(password ?? ""));
        return Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(plainText), passwordBytes));
    }

    public static byte[] Encrypt(byte[] bytesToBeEncrypted, byte[] passwordBytes)
    {
        byte[] derived = Rfc2898DeriveBytes.Pbkdf2(passwordBytes, Salt, Iterations, HashAlgorithmName.SHA1, KeySize + BlockSize);
        using Aes aes = Aes.Create();
        aes.Key = derived[..KeySize];
        return aes.EncryptCbc(bytesToBeEncrypted, derived[KeySize..]);
    }
}
