namespace Quenmark.BiAnalytics.Records;

/// <summary>Asks others for its value and keeps nothing itself.</summary>
public sealed class ReadProperty<T>(string key, Func<T?> read) : BaseProperty<T>
{
    public override string Key => key;

    public override T? Value => read();
}
