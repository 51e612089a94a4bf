/*
 * Encrypts and decrypts text through DataEncrypt with one fixed password. Text is readable only
 * with the password that locked it.
 */
using Encrypting.Runtime;
using Quenmark.BiAnalytics.Logging;

namespace Quenmark.DataStorage.Converters;

/// <summary>Locks texts with a password. The same two always give the same result.</summary>
public sealed class EncryptorBase64(string? password, IInternalLogger logger) : IEncryptor
{
    private const int ShownSymbols = 16;

    public string? Encrypt(string? plainText) => DataEncrypt.Encrypt(plainText, password);

    public string? Decrypt(string? encryptedText)
    {
        // Null has no content to decrypt and is not treated as a failure.
        if (encryptedText is null)
        {
            return null;
        }
        try
        {
            return DataEncrypt.Decrypt(encryptedText, password);
        }
        catch (Exception failure)
        {
            string first = encryptedText[..Math.Min(ShownSymbols, encryptedText.Length)];
            // Uses the length of the first part, so short text can't overrun: 40 symbols show 16
            // at each end, 10 show all ten twice.
            string last = encryptedText[^first.Length..];
            logger.LogException(new InvalidDataException(
                $"Decrypt exception: str length: {encryptedText.Length}; first symbols: {first}; last symbols: {last}; "));
            logger.LogException(failure);
            // Logging doesn't settle the failure; the caller still gets the exception with its
            // stack trace.
            throw;
        }
    }
}
