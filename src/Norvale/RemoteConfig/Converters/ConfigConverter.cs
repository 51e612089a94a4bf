/*
 * Base for a converter of one settings class: Initialize stores the object, then Convert() hands
 * it to the subclass's Convert(T), which passes its reward items to TryConvert.
 */
using Norvale.Generated.Settings;

namespace Norvale.RemoteConfig;

/// <summary>Converts the rewards of one settings class.</summary>
public abstract class ConfigConverter<T> : IConfigConverter
    where T : BaseRemoteConfigSettings
{
    private T _configRefToConvert = null!;

    /// <summary>
    /// Throws InvalidCastException when given another settings class than T.
    /// </summary>
    public void Initialize(BaseRemoteConfigSettings configRefToConvert) => _configRefToConvert = (T)configRefToConvert;

    public void Convert() => Convert(_configRefToConvert);

    protected abstract void Convert(T config);

    protected static bool TryConvert(StoreContainer item) => ItemConvertersMap.StoreContainer.TryConvert(item);

    protected static void TryConvert(List<StoreContainer> items) => items.ForEach(static item => TryConvert(item));
}
