namespace Norvale.RemoteConfig;

/// <summary>What was fetched last, as it is stored.</summary>
public sealed class RemoteConfigValuesInfo
{
    public Dictionary<string, string>? Values;
}
