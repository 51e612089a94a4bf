/*
 * Turns text into hexadecimal MD5 names, plain or salted, and into Base64 and back, each time by
 * way of its UTF-8 bytes.
 */
using System.Security.Cryptography;
using System.Text;

namespace QuenMark.Utils.Helpers;

/// <summary>Short names for long texts. Nothing here keeps a secret.</summary>
public static class Md5Helper
{
    /// <summary>
    /// Stands before the text, so another value would change the results of SaltMd5Sum.
    /// </summary>
    private const string HashSalt = "Tarnivelox";

    public static string GetMD5(string strToEncrypt) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt)));

    /// <summary>
    /// Lower-case digits, unlike GetMD5. Null gives the same as empty text.
    /// </summary>
    public static string SaltMd5Sum(string? strToEncrypt) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(HashSalt + strToEncrypt)));

    public static string ToBase64(string strToEncrypt) => Convert.ToBase64String(Encoding.UTF8.GetBytes(strToEncrypt));

    public static string FromBase64(string encodedString) => Encoding.UTF8.GetString(Convert.FromBase64String(encodedString));
}
