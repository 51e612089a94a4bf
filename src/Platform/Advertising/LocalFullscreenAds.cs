using Kiln;

namespace Platform.Advertising;

/// <param name="format">Their name in reports.</param>
/// <param name="isRewarded">Whether the player gets something for watching one to its end.</param>
public sealed class LocalFullscreenAds(IAdScreen screen, string format, bool isRewarded) : LocalAds(format), IFullscreenAds
{
    private readonly HashSet<string> _ready = [];

    public event Action<AdInfo>? Displayed;

    public event Action<AdInfo, AdError>? DisplayFailed;

    public event Action<AdInfo>? RewardReceived;

    public event Action<AdInfo>? Hidden;

    /// <summary>Set it to see what happens when an ad fails to show.</summary>
    public AdError? DisplayError { get; set; }

    /// <summary>What went to the networks with the last ad.</summary>
    public string CustomData { get; private set; } = "";

    public void Load(string adUnitId) => TryLoad(adUnitId).Forget();

    public bool IsReady(string adUnitId) => _ready.Contains(adUnitId);

    public void Show(string adUnitId, string placement, string customData)
    {
        CustomData = customData;
        Play(adUnitId, placement).Forget();
    }

    protected override void OnLoaded(string adUnitId) => _ready.Add(adUnitId);

    private async Task Play(string adUnitId, string placement)
    {
        AdInfo ad = Describe(adUnitId, placement);
        AdError? error = _ready.Remove(adUnitId) ? DisplayError : MakeError(AdErrorCode.FullscreenAdNotReady, "No ad has been loaded.");
        await Wait.Frame();
        if (error is not null)
        {
            await Host.Current.Background.Run(() => DisplayFailed?.Invoke(ad, error));
            return;
        }
        Task<bool> watching = screen.ShowBreak(isRewarded);
        await Tell(Displayed, ad);
        await TellRevenue(ad);
        if (await watching && isRewarded)
        {
            await Tell(RewardReceived, ad);
        }
        await Tell(Hidden, ad);
    }
}
