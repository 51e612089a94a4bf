namespace Quenmark.DataStorage.Values;

/// <summary>A fixed value, or one that is rebuilt each time.</summary>
public sealed class ContainerDefaultValue<T>
{
    private readonly Func<T>? _buildDefaultValue;
    private readonly T _defaultValue = default!;

    public ContainerDefaultValue(T defaultValue) => _defaultValue = defaultValue;

    public ContainerDefaultValue(Func<T>? buildDefaultValue) => _buildDefaultValue = buildDefaultValue;

    public T Get() => _buildDefaultValue is null ? _defaultValue : _buildDefaultValue();
}
