using Kiln;
using Platform.Advertising;

namespace Norvale.Services.Ads;

/// <summary>The services behind the game's ads. A test may set others before the game starts.</summary>
public static class AdServices
{
    private static readonly HostLocal<IAdMediation> Mediator = new(static () => new LocalAdMediation(new AdScreen()));
    private static readonly HostLocal<IHeaderBidding> Bidder = new(static () => new LocalHeaderBidding());

    public static IAdMediation Mediation
    {
        get => Mediator.Value;
        set => Mediator.Value = value;
    }

    public static IHeaderBidding Bidding
    {
        get => Bidder.Value;
        set => Bidder.Value = value;
    }
}
