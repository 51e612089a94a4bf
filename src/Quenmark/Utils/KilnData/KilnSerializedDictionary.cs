using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace QuenMark.Utils.KilnData;

/// <summary>A dictionary that is stored as two lists, so that its keys may be of any kind.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class KilnSerializedDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    [JsonProperty("keyData")]
    private readonly List<TKey> _keyData = [];

    [JsonProperty("valueData")]
    private readonly List<TValue> _valueData = [];

    [OnSerializing]
    private void FillLists(StreamingContext context)
    {
        _keyData.Clear();
        _valueData.Clear();
        _keyData.AddRange(Keys);
        _valueData.AddRange(Values);
    }

    /// <summary>The last of several equal keys holds, and what has no partner is left out.</summary>
    [OnDeserialized]
    private void TakeLists(StreamingContext context)
    {
        Clear();
        foreach ((TKey key, TValue value) in _keyData.Zip(_valueData))
        {
            this[key] = value;
        }
    }
}
