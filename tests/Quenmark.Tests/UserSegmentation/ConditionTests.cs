/*
 * Checks conditions, the texts with attributes in brackets that ExecuteCondition turns into true
 * or false. The constructor gives the attributes fixed values, and the tests read the answer
 * together with the host's log. Three outcomes are kept apart: a quiet false, a false with one
 * logged warning, and an exception for what the caller has to handle. FindFault is run beside
 * ExecuteCondition to see which slips it logs without changing the answer.
 */
using Kiln;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.Tests.UserSegmentation;

public sealed class ConditionTests : IDisposable
{
    private readonly Facts _facts = new();

    public ConditionTests()
    {
        // The expected results below rest on these values: 70 coins, a network whose blank is
        // dropped in comparisons, and 3 starts. Visits stay untouched and count as 0, so
        // [shop.visits.sum, 7] + [starts] is 0 + 3.
        _facts.Coins.SetValue(70);
        _facts.Network.SetValue("face book");
        _facts.Manager.Get<BooleanAttribute>("paid").SetValue(true);
        _facts.Starts.SetValue(3);
        _facts.Manager.Get<DoubleAttribute>("odds").SetValue(0.00001);
    }

    public void Dispose() => _facts.Dispose();

    [Theory]
    [InlineData("[coins] > 50", true)]
    [InlineData("[ Coins ] > 50 && [coins] < 60", false)]
    [InlineData("[shop.visits.sum, 7] + [starts] == 3", true)]
    [InlineData("[paid]", true)]
    [InlineData("![paid] || [coins] == 70", true)]
    // texts are compared as they are written, without blanks
    [InlineData("[network] == facebook", true)]
    [InlineData("[network] == face || [network] == facebook", true)]
    [InlineData("[network] == Facebook", false)]
    [InlineData("[network] == \"facebook\"", false)]
    [InlineData("[network] != google && [coins] > 50", true)]
    [InlineData("([network] != \"string.empty\") && [coins] > 50", true)]
    [InlineData("facebook == [network]", true)]
    [InlineData("[network] != \"a&b\"", true)]
    [InlineData("[network] <> facebook", false)]
    // what names no attribute, or not in the right way, does not hold
    [InlineData("5 > 3", false)]
    [InlineData("[coins] > 50 || [coins", false)]
    [InlineData("[coins..sum] > 50", false)]
    public void Decides(string condition, bool expected)
    {
        Assert.Equal(expected, _facts.Manager.ExecuteCondition(condition));
        // Conditions that name no attribute, or leave a bracket open, give false without a
        // warning; only those in the next test are reported.
        Assert.Empty(_facts.Host.Log.History);
    }

    [Theory]
    [InlineData("[coins] > ")]
    [InlineData("[odds] < 1")] // prints as 1e-05, and the language knows no exponents
    [InlineData("[coins] % 0 == 0")]
    [InlineData("counter(5) < [coins]")]
    public void WarnsOfWhatItCannotUnderstand(string condition)
    {
        Assert.False(_facts.Manager.ExecuteCondition(condition));
        // Single demands exactly one log entry, so a failing condition may not be reported twice
        // on its way out.
        LogEntry line = Assert.Single(_facts.Host.Log.History);
        Assert.Equal((LogKind.Warning, $"[Attributes] Condition [{condition}] can not be parse"), (line.Kind, line.Text));
    }

    /// <summary>
    /// These conditions parse, so FindFault returns null and reports the slip only in the log. A
    /// null slip marks a condition that must be left without any remark.
    /// </summary>
    [Theory]
    [InlineData("[starts] == 3 && coins < 100", "'coins' counts as 0")]
    [InlineData("[coins] > 5 && not [paid]", "Write ! instead of 'not'")]
    [InlineData("not([coins] > 5)", "Write ! instead of 'not'")]
    [InlineData("[network] != \"facebook\"", "Write texts without quotes")]
    [InlineData("[network] != \"string.empty\" && [network] == facebook && !(min([coins], 5) < counter(coins))", null)]
    [InlineData("[paid] == true && [coins] > pi", null)]
    public void NamesWhatHardlyMeansWhatItSays(string condition, string? slip)
    {
        bool before = _facts.Manager.ExecuteCondition(condition);
        Assert.Null(_facts.Manager.FindFault(condition));
        // Without an expected slip the filter lets every line through, so the count of 0 means an
        // empty log. With one, exactly one line has to contain it.
        Assert.Equal(slip is null ? 0 : 1, _facts.Host.Log.History.Count(line => slip is null || line.Text.Contains(slip)));
        Assert.Equal(before, _facts.Manager.ExecuteCondition(condition));
    }

    [Fact]
    public void RaisesWhatTheCallerShouldKnow()
    {
        // Throws wants the exact type, so a blank condition must raise ArgumentException itself
        // and not a class derived from it.
        Assert.Throws<ArgumentException>(() => _facts.Manager.ExecuteCondition("  "));
        Assert.Throws<ArgumentOutOfRangeException>(() => _facts.Manager.ExecuteCondition("[network] == a"));
        Assert.Throws<ArgumentOutOfRangeException>(() => _facts.Manager.ExecuteCondition("[network]"));
        // The message names the key in lower case and without the .sum behind it.
        Assert.Equal(
            "Attributes container doesn't have attribute with key: gems",
            Assert.Throws<KeyNotFoundException>(() => _facts.Manager.ExecuteCondition("[Gems.sum] > 1")).Message);
    }

    [Fact]
    public void CountsHowOftenItWasAsked()
    {
        // counter gives the number of earlier calls and then adds one, and the count outlives a
        // restart. The first two calls see 0 and 1. The condition with [coins] < 50 is false on
        // its left side, so its counter is not touched. After the restart the calls see 2 and 3,
        // hence true and then false.
        const string Condition = "[coins] > 50 && counter(offer) < 3";
        Assert.Equal([true, true], [_facts.Manager.ExecuteCondition(Condition), _facts.Manager.ExecuteCondition(Condition)]);
        Assert.False(_facts.Manager.ExecuteCondition("[coins] < 50 && counter(offer) < 3"));
        _facts.Restart();
        Assert.Equal([true, false], [_facts.Manager.ExecuteCondition(Condition), _facts.Manager.ExecuteCondition(Condition)]);
        // counter_fetch reads the 4 without adding to it, as the stored text shows afterwards. The
        // term 0*[coins] is there because a condition that names no attribute does not hold.
        Assert.True(_facts.Manager.ExecuteCondition("counter_fetch(offer) + 0*[coins] == 4"));
        Assert.Equal("4", _facts.Host.Preferences.GetText("attribute_counter_offer"));
    }

    [Theory]
    [InlineData("[", 1, "")]
    [InlineData("[x", 20_000, "")]
    [InlineData("!(", 1300, ")")]
    [InlineData("1<0||(", 550, ")")]
    [InlineData("(", 100_000, ")")]
    [InlineData("[network] != \"a\"b\" || ", 20_000, "")] // the third quote lets no comparison end
    public void StaysQuickWhateverItIsGiven(string opening, int times, string closing)
    {
        // A single opening gets a name of 100,000 letters, a repeated one a single letter, so the
        // load is either one long name or deep nesting.
        string name = new('a', times > 1 ? 1 : 100_000);
        string nested = string.Concat(Enumerable.Repeat(opening, times)) + name + string.Concat(Enumerable.Repeat(closing, times));
        // With 70 coins the left side is false, so false is right whether or not the nested part
        // can be read. What counts is that the call returns: a stack overflow would end the whole
        // test process.
        Assert.False(_facts.Manager.ExecuteCondition($"[coins] < 0 && ({nested})"));
    }
}
