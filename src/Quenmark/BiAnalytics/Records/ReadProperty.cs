namespace Quenmark.BiAnalytics.Records;

/// <summary>Reads its value from elsewhere and stores nothing.</summary>
public sealed class ReadProperty<T>(string key, Func<T?> read) : BaseProperty<T>
{
    public override string Key => key;

    public override T? Value => read();
}
