namespace Platform.Advertising;

/// <summary>A partner that makes its bids before the mediation service asks the others.</summary>
public interface IHeaderBidding
{
    bool IsInitialized { get; }

    void Initialize(string appId);

    /// <param name="name">Who will get the bids.</param>
    void SetMediationNetwork(string name);

    /// <summary>One of the two answers comes, on any thread. Dispose the request to be done with it.</summary>
    IDisposable RequestBid(BidRequest request, Action<object> onSuccess, Action<object> onFailure);
}
