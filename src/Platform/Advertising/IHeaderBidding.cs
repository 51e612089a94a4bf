namespace Platform.Advertising;

/// <summary>A partner that bids before the mediation service asks the others.</summary>
public interface IHeaderBidding
{
    bool IsInitialized { get; }

    void Initialize(string appId);

    /// <param name="name">Who will get the bids.</param>
    void SetMediationNetwork(string name);

    /// <summary>Calls one of the two back, on any thread. Dispose the request to cancel it.</summary>
    IDisposable RequestBid(BidRequest request, Action<object> onSuccess, Action<object> onFailure);
}
