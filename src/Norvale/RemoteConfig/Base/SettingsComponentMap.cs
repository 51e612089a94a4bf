using System.Diagnostics.CodeAnalysis;
using Norvale.Generated.Settings;

namespace Norvale.RemoteConfig;

/// <summary>A piece of configuration that may be there or not, found by its class.</summary>
public interface ISettingsComponent;

/// <summary>Components by name, at most one of each class.</summary>
/// <typeparam name="TFamily">The kind of component that this place accepts.</typeparam>
public class SettingsComponentMapGeneric<TFamily> : Dictionary<string, TFamily>
    where TFamily : class, ISettingsComponent
{
    /// <summary>The component of exactly this class, or null.</summary>
    public T? GetComponentBase<T>() where T : class, TFamily =>
        SettingsComponentTypesStaticMap.TypeNameMap.TryGetValue(typeof(T), out string? name) && TryGetValue(name, out TFamily? component)
            ? (T)component
            : null;

    public T? GetComponent<T>() where T : class, TFamily => GetComponentBase<T>();

    public bool GetComponent<T>([NotNullWhen(true)] out T? component) where T : class, TFamily => (component = GetComponentBase<T>()) is not null;

    public bool HasComponent<T>() where T : class, TFamily => GetComponentBase<T>() is not null;
}

/// <summary>Components of any kind.</summary>
public sealed class SettingsComponentMap : SettingsComponentMapGeneric<ISettingsComponent>;
