namespace Norvale.RemoteConfig;

/// <summary>The packaged beginning of remote configuration.</summary>
public sealed class RemoteConfigSettings
{
    /// <summary>Where the stand-in for the cloud service finds its values: a file or an address.</summary>
    public string Source = "";

    /// <summary>All keys that there are, in their order, and what they hold until something is fetched.</summary>
    public Dictionary<string, string> Defaults = [];
}
