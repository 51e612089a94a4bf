/*
 * Holds the player's attributes by name in a single dictionary. The constructor binds the fixed
 * set, and AddElements takes in more under names that are still free. Segment hands the container
 * to the segmentation manager in its Setup, and also looks into Attributes() itself to find what
 * belongs to one bundle or offer, so both depend on the same entries.
 */
using Norvale.Services.Segmentation.Groups;
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation;

/// <summary>All that the game keeps about its player.</summary>
public sealed class NorvaleAttributeContainer : IAttributeContainer
{
    private readonly Dictionary<string, IAttribute> _attributes = [];

    /// <param name="isWheelShowed">The wheel of fortune has called for the player since its free spins came back.</param>
    public NorvaleAttributeContainer(Func<bool> isWheelShowed)
    {
        Bind("test_attribute", static key => new StringAttribute(key));
        Bind(AttributeNames.LevelId, static key => new IntegerAttribute(key));
        Bind(AttributeNames.Coins, static key => new IntegerAttribute(key));
        Bind(AttributeNames.LifeTime, static key => new DoubleAttribute(key));
        Bind(AttributeNames.DeviceId, static key => new StringAttribute(key));
        Bind(AttributeNames.DisabledAds, static key => new BooleanAttribute(key));
        Bind(AttributeNames.EarnCoins, PerStart);
        Bind(AttributeNames.SpentCoins, PerStart);
        Bind(AttributeNames.LevelsCount, PerStart);
        Bind(AttributeNames.Rewarded, static key => new RewardedAttribute(key));
        // Handed on as a function, not as a value read now. Segment wraps its IsWheelShowed
        // property in a lambda, so a function assigned there after this constructor has run is
        // still the one that gets called.
        Bind(AttributeNames.WheelOfFortune, key => new WheelOfFortuneAttribute(key, isWheelShowed));
        Bind(AttributeNames.UASource, static key => new UaSourceAttribute(key));
        Bind(AttributeNames.Hints, static key => new HintsAttribute(key));
        Bind(AttributeNames.HintsCurrentCount, static key => new HintsCurrentCountAttribute(key));
        Bind(AttributeNames.AdRevenue, static key => new AdRevenueAttribute(key));
        Bind(AttributeNames.DeadlockCounts, static key => new DeadlockCountsAttribute(key));
        Bind(AttributeNames.Iap, static key => new IapAttribute(key));
        Bind(AttributeNames.Ecpm, static key => new EcpmAttribute(key));
        Bind(AttributeNames.Sessions, static key => new CompositeDateAttributeArray(key, fillEmpty: false));
        Bind(AttributeNames.DailyActive, static key => new IntegerDateAttributeArray(key, fillEmpty: true));
        Bind(AttributeNames.UpdateShowedWithoutOrder, static key => new BooleanAttribute(key));
        Bind(AttributeNames.InterstitialShowsCountInThisSession, static key => new IntegerTemporaryAttribute(key, initialValue: 0));
        Bind(AttributeNames.ShopTime, static key => new IntegerTemporaryAttribute(key, initialValue: 0));
        Bind(AttributeNames.FreeCookies, PerStart);
        Bind(AttributeNames.Store, static key => new StoreAttribute(key));
    }

    /// <summary>
    /// Gives out the live dictionary, not a copy: what a caller adds or removes changes the
    /// container itself.
    /// </summary>
    public Dictionary<string, IAttribute> Attributes() => _attributes;

    /// <summary>Keeps what is there already.</summary>
    public void AddElements(Dictionary<string, IAttribute> attributes)
    {
        foreach ((string name, IAttribute attribute) in attributes)
        {
            // TryAdd neither overwrites nor throws on a name that is taken, so one duplicate does
            // not keep the remaining entries from being added.
            _attributes.TryAdd(name, attribute);
        }
    }

    /// <summary>
    /// Fits Bind as a method group although it returns the concrete type, since a delegate's return
    /// type may be more general.
    /// </summary>
    private static IntegerDateAttributeArray PerStart(string key) => new(key, fillEmpty: false);

    /// <summary>
    /// Runs the factory at once and passes it the name it binds under, so an attribute's key and
    /// its dictionary name cannot drift apart.
    /// </summary>
    private void Bind(string name, Func<string, IAttribute> make) => _attributes.BindAttribute(name, make(name));
}
