/*
 * Wraps the plain converter with an encryptor: saving serializes first and encrypts the result,
 * loading decrypts first and then parses. Both directions must use matching encryptors, or stored
 * data can't be read back.
 */
using Quenmark.Serialization;

namespace Quenmark.DataStorage.Converters;

/// <summary>The same, locked with a password.</summary>
public sealed class ConverterStorageDataSerializedEncrypted(ISerializer serializer, IEncryptor encryptor) : IConverterStorageData
{
    private readonly ConverterStorageDataSerialized _plain = new(serializer);
    private readonly IEncryptor _encryptor = encryptor ?? throw new ArgumentNullException(nameof(encryptor));

    public TSave? Parse<TSave>(string? text) where TSave : class =>
        string.IsNullOrEmpty(text) ? null : _plain.Parse<TSave>(_encryptor.Decrypt(text));

    /// <summary>
    /// When the serializer gives null, nothing is encrypted and null is passed on.
    /// </summary>
    public string? Serialize<TSave>(TSave? value) where TSave : class =>
        _plain.Serialize(value) is { } json ? _encryptor.Encrypt(json) : null;
}
