namespace Norvale.RemoteConfig;

/// <typeparam name="T">What a reward is made of.</typeparam>
public interface IItemConverter<in T>
{
    /// <summary>Whether the item has become another one.</summary>
    bool TryConvert(T itemToConvert);
}
