using Kiln;
using Newtonsoft.Json;
using QuenMark.Utils;

namespace Quenmark.BiAnalytics.Configuration;

/// <summary>What ships with the program, and the configuration that holds now.</summary>
public sealed class BiSettings
{
    public const int Version = 1;

    private const string PackagedPath = "BiAnalytics/BiSettings";

    /// <summary>What the collector knows the game by.</summary>
    public string AppId = "";

    /// <summary>The packaged configuration, used until another one comes.</summary>
    public string DefaultConfigPath = "";

    /// <summary>Takes the place of the next one, which older configurations may still name.</summary>
    public string DefaultBatchRequestUrl = "";

    public string ObsoleteNonBatchRequestUrl = "";

    [JsonIgnore]
    public BiConfig Config { get; init; } = new();

    /// <summary>Empty when there is none.</summary>
    public string DefaultConfig => Host.Current.Packaged.ReadText(DefaultConfigPath) ?? "";

    public static BiSettings Load() => Host.Current.Packaged.LoadJson<BiSettings>(PackagedPath);

    /// <param name="lastTime">When the player left, in UTC.</param>
    public bool IsSessionEnd(DateTime lastTime) => IsSessionEnd((long)(Host.Current.Clock.UtcNow - lastTime).TotalSeconds);

    /// <param name="sessionDuration">How long the player was away, in seconds.</param>
    public bool IsSessionEnd(long sessionDuration) => sessionDuration > Config.SessionTimeout;
}
