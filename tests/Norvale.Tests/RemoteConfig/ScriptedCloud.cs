/*
 * Plays the cloud service from memory. Tests fill Values, queue Troubles or set ActivationFailure.
 * Fetch changes only the status, and GetValue sees a new value at once, without a fetch or an
 * activation.
 */
using Kiln;
using Platform.RemoteConfig;

namespace Norvale.Tests;

/// <summary>A cloud service that answers what the test wants.</summary>
internal sealed class ScriptedCloud : IRemoteConfigService
{
    private IReadOnlyDictionary<string, string> _defaults = new Dictionary<string, string>();

    public Dictionary<string, string> Values { get; } = [];

    /// <summary>What the next fetches do before they succeed.</summary>
    public Queue<Action> Troubles { get; } = [];

    public FetchStatus LastFetchStatus { get; set; }

    public FetchFailureReason LastFetchFailureReason { get; set; }

    public async Task SetDefaults(IReadOnlyDictionary<string, string> defaults)
    {
        await Wait.Frame();
        _defaults = defaults;
    }

    public async Task Fetch(TimeSpan cacheExpiration)
    {
        await Wait.Frame();
        // Set before the trouble runs, so that the trouble can overwrite it or throw. Each trouble
        // is used up by one fetch.
        LastFetchStatus = FetchStatus.Success;
        if (Troubles.TryDequeue(out Action? trouble))
        {
            trouble();
        }
    }

    public IEnumerable<string> Keys => Values.Keys;

    public Exception? ActivationFailure { get; set; }

    public Task<bool> Activate() => ActivationFailure is null ? Task.FromResult(true) : Task.FromException<bool>(ActivationFailure);

    /// <summary>
    /// Only a missing key falls back to the defaults; an empty text in Values counts as an answer.
    /// </summary>
    public string GetValue(string key) => Values.GetValueOrDefault(key) ?? _defaults.GetValueOrDefault(key, "");
}
