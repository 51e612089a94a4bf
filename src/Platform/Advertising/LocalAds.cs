using Kiln;

namespace Platform.Advertising;

/// <summary>Ads of one kind without an advertiser. They earn nothing, and say so.</summary>
public abstract class LocalAds(string format) : IAdFormat
{
    private static readonly AdWaterfall Waterfall = new("local", "", 0);

    public event Action<AdInfo>? Loaded;

    public event Action<AdError>? LoadFailed;

    public event Action<AdInfo>? Clicked;

    public event Action<AdInfo>? RevenuePaid;

    /// <summary>Set it to see what happens when no network has an ad.</summary>
    public AdError? LoadError { get; set; }

    /// <summary>What networks would get with the next request, by ad unit and key.</summary>
    public Dictionary<(string AdUnitId, string Key), object?> LocalExtraParameters { get; } = [];

    public void SetLocalExtraParameter(string adUnitId, string key, object? value)
    {
        lock (LocalExtraParameters)
        {
            LocalExtraParameters[(adUnitId, key)] = value;
        }
    }

    /// <summary>There is nothing to click on a local ad, so only a test does.</summary>
    public Task Click(string adUnitId) => Tell(Clicked, Describe(adUnitId));

    /// <summary>True when there is an ad now.</summary>
    protected async Task<bool> TryLoad(string adUnitId)
    {
        await Wait.Frame(); // a real service never answers inside the call
        AdError? error = Host.Current.Device.HasServices ? LoadError : MakeError(AdErrorCode.NoNetwork, "There is no network.");
        if (error is not null)
        {
            await Tell(LoadFailed, error);
            return false;
        }
        OnLoaded(adUnitId);
        await Tell(Loaded, Describe(adUnitId));
        return true;
    }

    protected virtual void OnLoaded(string adUnitId)
    {
    }

    protected Task TellRevenue(AdInfo ad) => Tell(RevenuePaid, ad);

    protected AdInfo Describe(string adUnitId, string placement = "") =>
        new(adUnitId, format, placement, "Local", "", "", "", Waterfall, 0, "exact");

    protected static AdError MakeError(AdErrorCode code, string message) => new(code, message, "", 0, "", Waterfall);

    /// <summary>Real services have threads of their own.</summary>
    protected static Task Tell<T>(Action<T>? listeners, T value) => Host.Current.Background.Run(() => listeners?.Invoke(value));
}
