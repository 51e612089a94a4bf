namespace Platform.Advertising;

/// <summary>Stands in for a bidding partner. There is none, so it never gets ready, and is never asked for bids.</summary>
public sealed class LocalHeaderBidding : IHeaderBidding
{
    public bool IsInitialized => false;

    public void Initialize(string appId)
    {
    }

    public void SetMediationNetwork(string name)
    {
    }

    public IDisposable RequestBid(BidRequest request, Action<object> onSuccess, Action<object> onFailure) =>
        throw new InvalidOperationException("No partner has been initialized.");
}
