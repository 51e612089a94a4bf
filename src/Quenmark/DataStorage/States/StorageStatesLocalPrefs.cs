using Kiln;
using Quenmark.BiAnalytics.Logging;
using Quenmark.Serialization;

namespace Quenmark.DataStorage.States;

/// <summary>States as texts in the preferences of the device.</summary>
public sealed class StorageStatesLocalPrefs<TState>(IInternalLogger logger, ISerializer? serializer = null) : IStorageStates<TState>
{
    private readonly ISerializer _serializer = serializer ?? new SerializerJsonLib();

    public IEnumerable<string> KeysOfStates => throw new NotSupportedException("Player prefs cant provide all keys");

    private static Preferences Store => Host.Current.Preferences;

    public void SetState(string key, TState value) => Store.SetText(key, _serializer.Serialize(value));

    /// <summary>A text that cannot be read stays where it is.</summary>
    public TState GetState(string key, TState defaultValue)
    {
        if (!Has(key))
        {
            return defaultValue;
        }
        try
        {
            return _serializer.Deserialize(Store.GetText(key), defaultValue);
        }
        catch (Exception failure)
        {
            logger.LogException(failure);
            return defaultValue;
        }
    }

    public void DeleteState(string key) => Store.Delete(key);

    public bool Has(string key) => Store.Has(key);
}
