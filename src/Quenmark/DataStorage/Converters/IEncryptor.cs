/*
 * Locks text and unlocks it again; null is allowed both ways.
 */
namespace Quenmark.DataStorage.Converters;

public interface IEncryptor
{
    string? Encrypt(string? plainText);

    string? Decrypt(string? encryptedText);
}
