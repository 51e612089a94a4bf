/*
 * Checks the small helpers used across the program: shuffling, summing by kind, enumerations read
 * by name, texts, colors, queries, dates, nodes, tweens and loose JSON. Most tests call a helper
 * directly and compare its result. Those that need a stage, a log or passing time create a
 * HeadlessHost first and dispose it at the end. The tests share no state but the Item enumeration.
 */
using System.Numerics;
using Kiln;
using Newtonsoft.Json.Linq;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;
using SkiaSharp;

namespace Quenmark.Tests.Utils;

public sealed class ExtensionsTests
{
    /// <summary>
    /// Coin and Money share the value 1 and Broken is negative, to show how lookups treat doubled
    /// values and in which order they list them.
    /// </summary>
    private enum Item
    {
        None = 0,
        Coin = 1,
        Money = 1,
        LampHint = 2,
        Broken = -1,
    }

    [Fact]
    public void AShuffleDrawsEachElementOnceAndFairly()
    {
        Random random = new(1);
        IEnumerable<string> shuffled = new[] { "a", "b", "c" }.Shuffle(random);
        // Concat enumerates the same sequence 6000 times, and each enumeration must shuffle anew.
        // Three elements have 3! = 6 orders, so about 1000 of each are expected; the fixed seed
        // makes the counts repeatable.
        List<int> orders = [.. Enumerable.Range(0, 6000).CountBy(_ => string.Concat(shuffled)).Select(static order => order.Value)];
        Assert.Equal(6, orders.Count);
        Assert.All(orders, static count => Assert.InRange(count, 850, 1150));
        Assert.Empty(Array.Empty<int>().Shuffle(random));
    }

    [Fact]
    public void AListIsShuffledInPlace()
    {
        using HeadlessHost host = new();
        List<int> list = [.. Enumerable.Range(0, 20)];
        list.ShuffleRandom();
        // The original order could come out by chance too, but only once in 20! shuffles.
        Assert.NotEqual(Enumerable.Range(0, 20), list);
        Assert.Equal(Enumerable.Range(0, 20), list.Order());
        new List<int>().ShuffleRandom();
    }

    [Fact]
    public void EachKindIsSummedOnce()
    {
        List<(string, int)> sums = [];
        (string Kind, int Amount)[] items = [("coins", 5), ("lamp", 1), ("coins", 7)];
        // Coins come to 5+7 = 12 and are told once, at the place where the kind first appeared.
        items.ForeachCollapsedItemSum(static item => item.Kind, static item => item.Amount, (kind, sum) => sums.Add((kind, sum)));
        Assert.Equal([("coins", 12), ("lamp", 1)], sums);
        // A sum beyond int has to raise an exception and not wrap around to a negative number.
        int[] tooMuch = [int.MaxValue, 1];
        Assert.Throws<OverflowException>(() => tooMuch.ForeachCollapsedItemSum(static _ => 0, static amount => amount, null));
    }

    [Fact]
    public void AnEnumerationIsReadByName()
    {
        // Both names of the value 1 are listed, and the negative value comes last, as in an
        // unsigned order.
        Assert.Equal([Item.None, Item.Coin, Item.Money, Item.LampHint, Item.Broken], EnumExtensions.GetAllEnums<Item>());
        // Of two names for one value the later one is given.
        Assert.Equal("Money", EnumExtensions<Item>.ToString(Item.Coin));
        // The lower-key methods expect a key already in lower case and the others the exact name;
        // neither adjusts what it is given.
        Assert.Equal(Item.LampHint, EnumExtensions<Item>.GetEnumTypeLowerKey("lamphint"));
        Assert.False(EnumExtensions<Item>.HasEnumType("lamphint"));
        Assert.False(EnumExtensions<Item>.HasEnumTypeLowerKey("LampHint"));
        // Three of the six parts count. The empty one, the one with a blank in front and the
        // unknown Gold are left out, while a repeated Coin is kept.
        Assert.Equal([Item.Coin, Item.LampHint, Item.Coin], EnumExtensions<Item>.StringToEnumTypeList("Coin;;LampHint; Coin;Gold;Coin"));
        Assert.Equal([Item.Coin], EnumExtensions<Item>.StringToEnumTypeList("Coin"));
        Assert.Empty(EnumExtensions<Item>.StringToEnumTypeList(null));
        // A text that doesn't match exactly gives the fallback here, but an exception in
        // ConvertToEnum.
        Assert.Equal([Item.LampHint, Item.None], new[] { "LampHint", "lamphint" }.TryConvertToEnum(Item.None));
        Assert.Throws<ArgumentException>(() => new[] { "lamphint" }.ConvertToEnum<Item>());
    }

    [Fact]
    public void ATextThatNamesNothingIsLogged()
    {
        using HeadlessHost host = new();
        List<string> lines = [];
        host.Log.Written += line => lines.Add(line.Text);
        // An unknown name gives the default value and one log line; the known name after it must
        // add none.
        Assert.Equal(Item.None, "Gold".GetEnumValue<Item>());
        Assert.Equal(Item.LampHint, "LampHint".GetEnumValue<Item>());
        Assert.Equal([$"Enum parse error\nvalue = Gold\nenumType = {typeof(Item).FullName}"], lines);
    }

    /// <summary>
    /// By default a separator comes only where a capital follows a small letter, so the run in
    /// ABTest stays together. With separateAllUpChars each capital but the first gets one. Null is
    /// read as an empty text.
    /// </summary>
    [Theory]
    [InlineData("HardLevel", "hard_level", "hard_level")]
    [InlineData("ABTest", "abtest", "a_b_test")]
    [InlineData("A", "a", "a")]
    [InlineData("", "", "")]
    [InlineData(null, "", "")]
    public void CamelCaseIsTakenApart(string? text, string expected, string allApart)
    {
        Assert.Equal(expected, text.ToLower("_"));
        Assert.Equal(allApart, text.ToLower("_", separateAllUpChars: true));
    }

    /// <summary>
    /// The text has alpha last, SKColor takes it first: FF0000 with alpha 80 becomes 80FF0000.
    /// Without alpha the color is opaque. Three digits are no short form of six: FFF gives only a
    /// blue of 0F.
    /// </summary>
    [Theory]
    [InlineData("#FF000080", 0x80FF0000)]
    [InlineData("FF5555", 0xFFFF5555)]
    [InlineData("FFF", 0xFF00000F)]
    public void AColorIsRead(string text, uint alphaFirst) => Assert.Equal(new SKColor(alphaFirst), text.ToColor());

    /// <summary>
    /// Blanks are not trimmed and surplus digits are not cut off.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("red")]
    [InlineData("#FF00008000")]
    [InlineData(" FF5555")]
    public void ATextThatIsNoColorIsAnError(string text) => Assert.Throws<FormatException>(() => text.ToColor());

    /// <summary>
    /// Leading question marks are dropped, and both &amp; and ; separate parameters. Repeated names
    /// are joined with a comma, a name without a value gets an empty text, and parts without a name
    /// vanish. Names keep their case and %20 stays encoded.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("?", "")]
    [InlineData("??a=1&b=2;a=3&c&d=x=y", "a:1,3 b:2 c: d:x=y")]
    [InlineData("?a==b&=&A=%20", "a:b A:%20")]
    public void AQueryIsTakenApart(string query, string expected)
    {
        Dictionary<string, string> parameters = new Uri("https://norvale.test/file" + query).DecodeQueryParameters();
        Assert.Equal(expected, string.Join(' ', parameters.Select(static parameter => $"{parameter.Key}:{parameter.Value}")));
    }

    [Fact]
    public void DatesKeepTheirCalendar()
    {
        DateTime time = new(2026, 5, 17, 23, 59, 59, DateTimeKind.Local); // a Sunday
        Assert.Equal((DayOfWeekNameType.Sunday, DayOfWeekNameType.Monday), (time.GetDayName(), time.AddSeconds(1).GetDayName()));
        // Comparing two DateTime values ignores their Kind, so it is checked separately: the local
        // kind is lost.
        Assert.Equal((new DateTime(2026, 5, 1), DateTimeKind.Unspecified), (time.MonthBeginning(), time.MonthBeginning().Kind));
        Assert.Equal(new DateTime(2026, 5, 17), time.DayBeginning());
        // The start belongs to the range, the end does not.
        Assert.True(time.InRange(time, time.AddSeconds(1)));
        Assert.False(time.InRange(time.AddSeconds(-1), time));
    }

    [Fact]
    public void NodesAreMeasuredAndAnchored()
    {
        using HeadlessHost host = new();
        Node node = new() { Size = new Vector2(Node.UnitsPerWorld * 2, Node.UnitsPerWorld), Rotation = 90 };
        host.Stage.Add(node);
        (MinMaxData x, MinMaxData y) = node.MinMaxWordCornersXY();
        // The node is 2 wide and 1 high in world units; turned by 90 degrees it reaches 0.5 to
        // each side and 1 up and down. Turning leaves small rounding errors, hence the tolerance.
        Assert.Equal(new Vector4(-0.5f, 0.5f, -1, 1), new Vector4(x.Min, x.Max, y.Min, y.Max), AreNear);
        Assert.Equal((x, y), (node.MinMaxWordCorners(isX: true), node.MinMaxWordCorners(isX: false)));

        node.SetAnchorPreset(AnchorPresetType.MiddleRight);
        Assert.Equal((Anchor.Right, new Vector2(1, 0.5f)), (node.Anchor, node.Pivot));
        node.SetAnchorPreset(AnchorPresetType.BottomLeft);
        Assert.Equal((Anchor.BottomLeft, Vector2.Zero), (node.Anchor, node.Pivot));
        // Only a single direction has a vector here; Up and Left combined give zero.
        Assert.Equal((-Vector2.UnitX, Vector2.Zero), (Direction.Left.GetVector2(), (Direction.Up | Direction.Left).GetVector2()));

        static bool AreNear(Vector4 a, Vector4 b) => Vector4.Distance(a, b) < 1e-5f;
    }

    /// <summary>
    /// With includeLoops the 2 seconds cover all repeats, without it each of them, so 3 loops take
    /// 3*2 = 6. A count of -1 never ends, which null stands for.
    /// </summary>
    [Theory]
    [InlineData(1, true, 2)]
    [InlineData(3, true, 2)]
    [InlineData(3, false, 6)]
    [InlineData(-1, true, null)]
    public void ATweenTakesTheTimeThatIsSet(int loops, bool includeLoops, int? endsAfter)
    {
        using HeadlessHost host = new();
        Tween tween = Tween.Between(0, 1, 0.5f, static _ => { }).Repeat(loops).SetDuration(2, includeLoops);
        host.StepFor(1.99f);
        Assert.False(tween.IsOver);
        // Together with the 1.99 before, this stops 0.01 after the expected end, or after 20
        // seconds for the endless tween.
        host.StepFor((endsAfter ?? 20) - 1.98f);
        Assert.Equal(endsAfter is not null, tween.IsOver);
    }

    [Fact]
    public void LooseJsonIsReadWithCare()
    {
        Assert.True(JSONNodeExtensions.TryParse("""{"a":null,"b":"","c":{"d":"2026-05-17T00:00:00Z"}}""", out JToken? node));
        // A null value counts as no child at all, while an empty text is a child whose value is
        // empty.
        Assert.False(node.TryGetChildrenNode("a", out _));
        Assert.True(node.TryGetChildrenNode("b", out JToken? empty));
        Assert.True(empty.ValueIsNullOrEmpty());
        Assert.False(empty.TryGetChildrenNode("b", out _));
        // Json.NET turns such texts into dates by default, which would change how they print; the
        // parser has to leave them as text.
        Assert.Equal("2026-05-17T00:00:00Z", node["c"]!["d"]!.ToString());
        // A second document behind the first is refused, and the deep nesting must give false
        // without exhausting the stack.
        Assert.All(["", null, "{", "{} {}", new string('[', 100_000)], static text => Assert.False(JSONNodeExtensions.TryParse(text, out _)));
    }
}
