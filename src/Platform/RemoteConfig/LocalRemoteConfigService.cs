/*
 * Moves values through two stages: Fetch reads and parses the source into the fetched set, and
 * Activate makes that set the one that GetValue and Keys answer from. Defaults lie beneath and
 * fill in for keys that the active set lacks. Expected failures of a fetch do not reach the caller
 * as exceptions, so the outcome has to be read from LastFetchStatus.
 */
using System.Text.Json;
using Kiln;

namespace Platform.RemoteConfig;

/// <summary>Stands in for the cloud: the values are one JSON object, in a file or behind an address.</summary>
/// <param name="source">Empty means that there is no service: every fetch fails, and the game plays on.</param>
public sealed class LocalRemoteConfigService(string source) : IRemoteConfigService
{
    private IReadOnlyDictionary<string, string> _defaults = new Dictionary<string, string>();
    private Dictionary<string, string> _fetched = [];
    private Dictionary<string, string> _active = [];

    /// <summary>
    /// Set explicitly, because the enum's zero value is Success.
    /// </summary>
    public FetchStatus LastFetchStatus { get; private set; } = FetchStatus.Pending;

    public FetchFailureReason LastFetchFailureReason { get; private set; } = FetchFailureReason.Error;

    public IEnumerable<string> Keys => _active.Keys;

    public async Task SetDefaults(IReadOnlyDictionary<string, string> defaults)
    {
        await Wait.Frame(); // a real service never answers inside the call
        _defaults = defaults;
    }

    public async Task Fetch(TimeSpan cacheExpiration)
    {
        await Wait.Frame();
        LastFetchStatus = FetchStatus.Pending;
        try
        {
            // Assigned only after reading and parsing have both succeeded, so a failed fetch
            // leaves the earlier values in place.
            _fetched = Parse(await Read());
            LastFetchStatus = FetchStatus.Success;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            // An empty source fails at every fetch by design, so it is not worth a warning.
            if (source.Length > 0)
            {
                Host.Current.Log.WriteOnce($"No remote configuration: {failure.Message}", LogKind.Warning);
            }
            (LastFetchStatus, LastFetchFailureReason) = (FetchStatus.Failure, FetchFailureReason.Error);
        }
    }

    public async Task<bool> Activate()
    {
        await Wait.Frame();
        // Compares references, not contents: each successful fetch builds a new dictionary and
        // counts as new even with equal values, while a second call without a fetch between
        // returns false.
        bool isNew = _active != _fetched;
        _active = _fetched;
        return isNew;
    }

    public string GetValue(string key) => _active.GetValueOrDefault(key) ?? _defaults.GetValueOrDefault(key, "");

    private async Task<string> Read()
    {
        if (source.Length == 0)
        {
            throw new IOException("none is set up.");
        }
        if (!WebClient.IsWebAddress(source))
        {
            // The size is checked before the file is loaded. A missing file makes Length throw a
            // FileNotFoundException, which is an IOException and so ends as a failed fetch.
            return new FileInfo(source).Length <= WebClient.DefaultMostBytes ? await File.ReadAllTextAsync(source) : throw new IOException($"{source} is longer than {WebClient.DefaultMostBytes >> 10} KB.");
        }
        WebReply reply = await Host.Current.Web.Get(source);
        // An unsuccessful reply becomes an IOException, so that Fetch handles it like an
        // unreadable file.
        return reply.IsSuccess ? reply.Text : throw new IOException(reply.Error);
    }

    /// <summary>An object may stand where its text is meant, so that people can write it by hand.</summary>
    private static Dictionary<string, string> Parse(string text)
    {
        using JsonDocument values = JsonDocument.Parse(text);
        if (values.RootElement.ValueKind != JsonValueKind.Object)
        {
            throw new JsonException("the values are no JSON object.");
        }
        Dictionary<string, string> read = [];
        foreach (JsonProperty value in values.RootElement.EnumerateObject())
        {
            if (read.ContainsKey(value.Name))
            {
                Host.Current.Log.Write($"The remote configuration has '{value.Name}' twice. The last one counts.", LogKind.Warning);
            }
            // A JSON string loses its quotes and an object keeps its JSON text: {"a": {"b":1}}
            // stores {"b":1} under a. A JSON null becomes an empty text, which hides the default.
            read[value.Name] = value.Value.ToString();
        }
        return read;
    }
}
