/*
 * Converts stored text through the given serializer. Null or empty text means nothing was stored
 * and gives null without asking the serializer, whose errors reach the caller.
 */
using Quenmark.Serialization;

namespace Quenmark.DataStorage.Converters;

public sealed class ConverterStorageDataSerialized(ISerializer serializer) : IConverterStorageData
{
    private readonly ISerializer _serializer = serializer ?? throw new ArgumentNullException(nameof(serializer));

    public TSave? Parse<TSave>(string? text) where TSave : class =>
        string.IsNullOrEmpty(text) ? null : _serializer.Deserialize<TSave?>(text, null);

    public string? Serialize<TSave>(TSave? value) where TSave : class => _serializer.Serialize(value);
}
