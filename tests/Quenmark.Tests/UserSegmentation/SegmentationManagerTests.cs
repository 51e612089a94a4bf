/*
 * Checks the manager's own work: choosing segments, adding attributes and finding them by name.
 * Segments are handed over through the provider in Facts, and GetSegmentData judges their
 * conditions against the current attribute values. The other tests use Add and Get directly and
 * look at what comes back for names that are taken, dotted or missing.
 */
using Quenmark.UserSegmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.Tests.UserSegmentation;

public sealed class SegmentationManagerTests : IDisposable
{
    private readonly Facts _facts = new();

    public void Dispose() => _facts.Dispose();

    [Fact]
    public void TakesTheFirstSegmentOfEachGroupThatFits()
    {
        _facts.Coins.SetValue(5);
        _facts.Segments.UpdateData(new SegmentData(
        [
            Group("[coins] > 1", "[coins] < 1", "[coins] == 5"),
            Group("[coins] > 9"),
            Group("[coins] > 9", "[coins] < 9"),
        ]));
        // With 5 coins the first group also fits by its third condition, but only its first match
        // counts. The second group has no match and adds nothing, so three groups give two
        // segments.
        Assert.Equal(["[coins] > 1", "[coins] < 9"], _facts.Manager.GetSegmentData().Segments.Select(static segment => segment.Segment));

        // The condition serves as the segment's name too, so the result shows which condition won.
        static SegmentGroup Group(params string[] conditions) =>
            new() { Segments = [.. conditions.Select(static condition => new SegmentModel { Condition = condition, Segment = condition })] };
    }

    [Fact]
    public void KeepsTheAttributeThatCameFirst()
    {
        IntegerAttribute coins = _facts.Coins;
        // Names are compared without regard to case. Adding a taken name returns the attribute
        // already there, or null if that one is of another type, and never replaces it.
        Assert.Same(coins, _facts.Manager.Add("COINS", new IntegerAttribute("other")));
        Assert.Null(_facts.Manager.Add("coins", new StringAttribute("other")));
        Assert.Same(coins, _facts.Coins);

        // The text is stored before the attribute exists, so the 4 shows that Add also loads the
        // stored value.
        _facts.Host.Preferences.SetText("attribute_key_gems_value", "4");
        Assert.Equal(4, _facts.Manager.Add("Gems", new IntegerAttribute("Gems"))!.Value);
    }

    [Fact]
    public void FindsNamesWithDotsOfTheirOwn()
    {
        // The key has dots of its own, so the path can't simply be cut at the first dot: the whole
        // key must be matched before Visits is looked for in it.
        _facts.Manager.Add("Iap_com.shop.pack", new Facts.ShopFacts("Iap_com.shop.pack"));
        _facts.Manager.Get<IntegerDateAttributeArray>("iap_com.shop.pack.Visits").Increment();
        Assert.True(_facts.Manager.ExecuteCondition("[iap_com.shop.pack.visits] == 1"));
        Assert.Equal(1d, _facts.Manager.Get("Iap_com.shop.pack")!.Get());

        Assert.Throws<InvalidCastException>(() => _facts.Manager.Get<StringAttribute>("coins"));
        // When no key matches, the message names only the part before the first dot, in lower
        // case.
        Assert.Equal(
            "Attributes container doesn't have attribute with key: iap_com",
            Assert.Throws<KeyNotFoundException>(() => _facts.Manager.Get("Iap_com.shop.bag.visits")).Message);
    }
}
