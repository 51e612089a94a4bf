/*
 * Checks how attributes keep their values from one program start to the next, and how bracketed
 * expressions read them. A test changes attributes through Facts, or writes stored text straight
 * into the host's preferences, and then calls Restart, which builds new attributes and a new
 * manager over the same host. Where time matters, the calendar is moved before Restart, because a
 * new period shows only in the attributes built there. xUnit makes a new instance for each case,
 * so each one has its own Facts.
 */
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.Tests.UserSegmentation;

public sealed class AttributeTests : IDisposable
{
    private readonly Facts _facts = new();

    public void Dispose() => _facts.Dispose();

    [Fact]
    public void RememberEverythingUnderTheirFullNames()
    {
        _facts.Coins.Apply(5);
        _facts.Coins.Apply(-2);
        _facts.Network.SetValue("Face book");
        // Keys are stored in lower case however the caller writes them, with the group's name in
        // front, so this lands under shop.visits.
        _facts.Manager.Get<IntegerDateAttributeArray>("Shop.Visits").Increment();
        _facts.Manager.Get<CompositeDateAttributeArray>("shop.SALES").Apply(2, 7.5);
        Assert.Equal("3", _facts.Host.Preferences.GetText("attribute_key_coins_value"));
        Assert.Equal("[1]", _facts.Host.Preferences.GetText("attribute_key_shop.visits_value"));
        Assert.Equal("[{\"Key\":2,\"Value\":7.5}]", _facts.Host.Preferences.GetText("attribute_key_shop.sales_value"));

        _facts.Restart();
        Assert.Equal(3, _facts.Coins.Value);
        Assert.Equal(("Face book", "Facebook"), (_facts.Network.Value, _facts.Network.GetValue()));
        // One visit plus 7.5 of sales gives 8.5; the 2 passed to Apply is the entry's Key and
        // stays out of this sum.
        Assert.Equal(8.5, _facts.Manager.Get("shop")!.Sum());
    }

    /// <summary>
    /// Lists hold the newest period first and a number after the comma limits how many are read:
    /// [starts.get,2] is 4+3 = 7, while 0 or a number beyond the end reads them all. Sales entries
    /// weigh Value by Key: sum 4+6 = 10, count 1+3 = 4, plain value 10/4 = 2.5, min 6/3 = 2, max
    /// 4/1 = 4. The entry with Key 0 must not disturb min.
    /// </summary>
    [Theory]
    [InlineData("[coins]", 9)]
    [InlineData("[coins.count]", 1)]
    [InlineData("[starts]", 10d)]
    [InlineData("[starts.get,2]", 7d)]
    [InlineData("[,2 starts.sum]", 7d)]
    [InlineData("[starts.min]", 1d)]
    [InlineData("[starts.max]", 4d)]
    [InlineData("[starts.avg]", 2.5)]
    [InlineData("[starts.count,9]", 4d)]
    [InlineData("[starts.sum,0]", 10d)]
    [InlineData("[shop.sales]", 2.5)]
    [InlineData("[shop.sales.sum]", 10d)]
    [InlineData("[shop.sales.count]", 4d)]
    [InlineData("[shop.sales.min]", 2d)]
    [InlineData("[shop.sales.max]", 4d)]
    [InlineData("[shop,1]", 4d)]
    public void AnswerExpressions(string expression, object expected)
    {
        _facts.Host.Preferences.SetText("attribute_key_coins_value", "9");
        _facts.Host.Preferences.SetText("attribute_key_starts_value", "[4,3,2,1]");
        _facts.Host.Preferences.SetText("attribute_key_shop.sales_value", "[{\"Key\":1,\"Value\":4},{\"Key\":3,\"Value\":6},{\"Key\":0,\"Value\":0}]");
        _facts.Restart();
        Assert.Equal(expected, _facts.Manager.CalculateAttribute(expression));
    }

    /// <summary>
    /// Days moves by calendar day and fills the gaps, so 3 days put three zeros before the 5.
    /// Starts adds one zero per start, however long the pause was. A clock set back by 2 days adds
    /// nothing to either.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 5 }, new[] { 0, 5 })]
    [InlineData(0.6, new[] { 0, 5 }, new[] { 0, 5 })] // from noon it is over midnight
    [InlineData(3, new[] { 0, 0, 0, 5 }, new[] { 0, 5 })]
    [InlineData(-2, new[] { 5 }, new[] { 5 })]
    public void BeginANewPeriodEveryDayOrEveryStart(double daysLater, int[] days, int[] starts)
    {
        _facts.Days.SetValue(5);
        _facts.Starts.SetValue(5);
        _facts.Host.StepOnce(1);
        _facts.Host.Calendar.SetUtcNow(_facts.Host.Clock.UtcNow.AddDays(daysLater));
        _facts.Restart();
        Assert.Equal(days, _facts.Days.GetList(0));
        Assert.Equal(starts, _facts.Starts.GetList(0));
    }

    [Fact]
    public void GoOnAfterADayWithTheClockAYearAhead()
    {
        DateTime now = _facts.Host.Clock.UtcNow;
        _facts.Host.Calendar.SetUtcNow(now.AddYears(1));
        _facts.Restart();
        _facts.Days.SetValue(5);
        _facts.Starts.SetValue(5);
        // The first start finds a stored date a year ahead and adds no period, but has to go on
        // from the earlier date. The next two add one zero each, which leaves 0, 0, 5.
        for (int day = 0; day < 3; day++)
        {
            _facts.Host.Calendar.SetUtcNow(now.AddDays(day));
            _facts.Restart();
        }
        Assert.Equal([0, 0, 5], _facts.Days.GetList(0));
        Assert.Equal([0, 0, 5], _facts.Starts.GetList(0));
    }

    [Fact]
    public void ForgetWhatIsOlderThanNinetyPeriods()
    {
        _facts.Days.SetValue(5);
        _facts.Starts.SetValue(5);
        _facts.Host.Calendar.SetUtcNow(_facts.Host.Clock.UtcNow.AddYears(1));
        // The 5 in Starts is pushed back by one place per start, so after 90 starts it would be
        // the 91st entry and is dropped. For Days the jump of a year is enough.
        for (int i = 0; i < 90; i++)
        {
            _facts.Restart();
            _facts.Host.StepOnce(1);
        }
        Assert.Equal(new int[90], _facts.Days.GetList(0));
        Assert.Equal(new int[90], _facts.Starts.GetList(0));
    }

    [Fact]
    public void BeginAnewWhereNothingReadableIsStored()
    {
        // Both broken JSON and an empty list must lead to one fresh period of 0, not to an
        // exception or a list without a current period.
        _facts.Host.Preferences.SetText("attribute_key_days_value", "[1,");
        _facts.Host.Preferences.SetText("attribute_key_starts_value", "[]");
        _facts.Restart();
        Assert.Equal([0], _facts.Days.GetList(0));
        Assert.Equal([0], _facts.Starts.GetList(0));
    }
}
