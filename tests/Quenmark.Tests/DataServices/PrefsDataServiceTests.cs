/*
 * Pins down how typed values are turned into preference texts and back. Most tests write through
 * the service or straight into the host's preferences, then read the same key with another type or
 * a fallback. That shows both the stored format, which existing saves depend on, and when the
 * fallback is used. The host must exist first, since the service works on its preferences.
 */
using Kiln;
using Quenmark.DataServices;

namespace Quenmark.Tests.DataServices;

public sealed class PrefsDataServiceTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly PrefsDataService _data = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Spaces around the number are accepted, but a fraction, trailing words or a value beyond the
    /// int range give the fallback 5. An empty text gives 0 instead.
    /// </summary>
    [Theory]
    [InlineData("-12", -12)]
    [InlineData(" 7 ", 7)]
    [InlineData("7.0", 5)]
    [InlineData("7 coins", 5)]
    [InlineData("99999999999", 5)]
    [InlineData("", 0)] // as the store reads a text for a number
    public void ReadsWholeNumbers(string stored, int expected)
    {
        _host.Preferences.SetText("key", stored);
        Assert.Equal(expected, _data.GetInt("key", 5));
    }

    [Theory]
    [InlineData(0.1f, "0.1")]
    [InlineData(0.00001f, "1E-05")]
    [InlineData(1.0000001f, "1")]
    [InlineData(12345678f, "1.234568E+07")]
    public void WritesSevenDigitsOfAFloat(float value, string stored)
    {
        _data.SetFloat("key", value);
        Assert.Equal(stored, _host.Preferences.GetText("key"));
        // Seven digits turn 12345678 into 12345680; the loss of 2 lies within the tolerance of
        // about 12.
        Assert.Equal(value, _data.GetFloat("key", 0), value * 1e-6f);
    }

    [Fact]
    public void ReadsLargeNumbersWithTheirSeparators()
    {
        _data.SetDouble("key", 0.0000123);
        Assert.Equal("1.23E-05", _data.GetString("key"));
        Assert.Equal(0.0000123, _data.GetDouble("key", 0));
        _data.SetString("key", "1,234.5");
        Assert.Equal(1234.5, _data.GetDouble("key", 0));
        // A long takes separators and a fraction of zeros, so "1,000.00" is 1000, while the .5
        // here leads to the fallback.
        Assert.Equal(9, _data.GetLong("key", 9));
        _data.SetString("key", "1,000.00");
        Assert.Equal(1000, _data.GetLong("key", 9));
    }

    [Fact]
    public void ReadsNumbersThatOtherCodeStoredAsSuch()
    {
        _host.Preferences.SetInt("int", 3);
        _host.Preferences.SetFloat("float", 1.5f);
        Assert.True(_data.Has("int"));
        // The key exists but holds no text, so the result is empty and not "nothing".
        Assert.Equal("", _data.GetString("int", "nothing"));
        Assert.Equal(3, _data.GetInt("int", 9));
        Assert.False(_data.GetBool("int", true));
        Assert.Equal((9d, 9L), (_data.GetDouble("int", 9), _data.GetLong("int", 9)));
        // An int asked of a stored float is 0, not the fallback 9.
        Assert.Equal((1.5f, 0), (_data.GetFloat("float", 9), _data.GetInt("float", 9)));
    }

    [Fact]
    public void TakesOnlyOneForTrue()
    {
        _data.SetBool("key", true);
        Assert.Equal("1", _data.GetString("key"));
        Assert.True(_data.GetBool("key"));
        // A number other than 1 is false whatever the fallback says; only a text that is no
        // number, like "yes" below, brings the fallback in.
        _data.SetInt("key", 2);
        Assert.False(_data.GetBool("key", true));
        _data.SetString("key", "yes");
        Assert.True(_data.GetBool("key", true));
        Assert.False(_data.GetBool("key"));
    }

    [Fact]
    public void KeepsTheMomentOfADate()
    {
        // Five hours from UTC, so a date stored without conversion would come back wrong.
        _host.Calendar.Zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(5), null, null);
        _data.SetDateTime("key", _host.Clock.LocalNow);
        DateTime read = _data.GetDateTime("key");
        // Comparing dates ignores their kind, so the kind is compared separately.
        Assert.Equal((_host.Clock.UtcNow, DateTimeKind.Utc), (read, read.Kind));

        // The smallest date has its own mark, "-1", and is read back as itself instead of the
        // fallback.
        _data.SetDateTime("key", DateTime.SpecifyKind(DateTime.MinValue, DateTimeKind.Local));
        Assert.Equal("-1", _data.GetString("key"));
        Assert.Equal(DateTime.MinValue, _data.GetDateTime("key", _host.Clock.UtcNow));

        // File times begin in 1601, so an earlier date throws, and the value stored before stays.
        Assert.Throws<ArgumentOutOfRangeException>(() => _data.SetDateTime("key", new DateTime(1600, 1, 1)));
        Assert.Equal("-1", _data.GetString("key"));
    }

    /// <summary>
    /// Unreadable, negative and too large values all end at file time zero, 1 January 1601, and not
    /// at the fallback. Only "-1" is treated differently.
    /// </summary>
    [Theory]
    [InlineData("yesterday")]
    [InlineData("-5")]
    [InlineData("9223372036854775807")]
    public void TakesATextThatIsNoDateForTheYear1601(string stored)
    {
        _data.SetString("key", stored);
        Assert.Equal(new DateTime(1601, 1, 1), _data.GetDateTime("key", _host.Clock.UtcNow));
    }

    [Fact]
    public void KeepsObjects()
    {
        Assert.Null(_data.GetObject<Progress>("key"));
        _data.SetObject("key", new Progress { Level = 4, Mode = Mode.Hard, Words = { ["cat"] = 2 } });
        Assert.Equal("""{"Level":4,"Mode":1,"Note":null,"Words":{"cat":2}}""", _data.GetString("key"));
        Assert.Equal(2, _data.GetObject<Progress>("key")!.Words["cat"]);
        // Unknown members are skipped, and Level keeps the 1 from its initializer.
        _data.SetString("key", """{"Gone":1}""");
        Assert.Equal(1, _data.GetObject<Progress>("key")!.Level);
        // A stored JSON null is a valid value, so it wins over the fallback.
        _data.SetString("key", "null");
        Assert.Null(_data.GetObject("key", new Progress()));
    }

    [Theory]
    [InlineData("{")]
    [InlineData("[1]")]
    [InlineData("""{"Level":"many"}""")]
    public void LogsAnObjectThatCannotBeRead(string stored)
    {
        List<LogEntry> lines = [];
        _host.Log.Written += lines.Add;
        Progress fallback = new();
        _data.SetString("key", stored);
        Assert.Same(fallback, _data.GetObject("key", fallback));
        Assert.Equal(LogKind.Error, Assert.Single(lines).Kind);
        // A failed read leaves the stored text as it was.
        Assert.Equal(stored, _data.GetString("key"));
    }

    private enum Mode
    {
        Normal,
        Hard,
    }

    private sealed class Progress
    {
        /// <summary>
        /// Starts at 1, so a member missing from the JSON can be told from a zero.
        /// </summary>
        public int Level = 1;
        public Mode Mode;
        public string? Note = null;

        public Dictionary<string, int> Words { get; } = [];
    }
}
