namespace Quenmark.DataStorage.Values;

public interface IValueContainer<T>
{
    event Action<T>? OnChanged;

    T Value { get; }
}
