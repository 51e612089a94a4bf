namespace Quenmark.DataStorage.Values;

/// <summary>One value that is kept somewhere.</summary>
public interface IStorageValueContainer<T>
{
    event Action<T>? OnChanged;

    /// <summary>The value has changed, but not through this container.</summary>
    event Action<T>? OnChangedExternally;

    T GetValue();

    void SetValue(T state);

    /// <summary>Raises <see cref="OnChanged"/> with the present value.</summary>
    void NotifyChanged();

    void NotifyChangedExternally();
}
