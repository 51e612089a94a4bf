namespace Norvale.RemoteConfig;

/// <summary>A configuration file that is to be downloaded.</summary>
/// <param name="Version">The revision to remember when it was taken.</param>
public readonly record struct LoadData(string Key, string Url, int Version);
