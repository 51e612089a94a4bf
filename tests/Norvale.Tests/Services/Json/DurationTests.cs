/*
 * Holds the duration reader and the schema validator to the same rules. Each row is given to both:
 * a good value must yield no problem and the expected seconds, a bad one must yield a single
 * problem whose wording also appears in the reader's exception.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Norvale.Services.Json;

namespace Norvale.Tests;

public sealed class DurationTests
{
    /// <summary>
    /// The limits come from TimeSpan, which holds a little over 10675199 days: that many days still
    /// pass, and one more is too large.
    /// </summary>
    [Theory]
    [InlineData("'00:30:00'", 1800L)]
    [InlineData("'30m'", 1800L)]
    [InlineData("'1800S'", 1800L)]
    [InlineData("' +2 h'", 7200L)]
    [InlineData("'-1d'", -86400L)]
    [InlineData("'10675199d'", 10675199L * 86400)]
    [InlineData("'24:00:00'", null, "letter at end")]
    [InlineData("'0:30:00'", null, "letter at end")]
    [InlineData("'1.5h'", null, "convertable to int")]
    [InlineData("'10x'", null, "can only have chars")]
    [InlineData("''", null, "null or empty")]
    [InlineData("'10675200d'", null, "too large")]
    [InlineData("'2147483647d'", null, "too large")]
    [InlineData("'-2147483648d'", null, "too large")]
    [InlineData("30", null, "String")]
    [InlineData("null", null, "String")]
    public void ReaderAndValidatorAgree(string json, long? seconds, string problem = "")
    {
        string[] problems = [.. new TimeSpanJsonSchemaValidator().FindProblems(JToken.Parse(json))];
        if (seconds is not null)
        {
            Assert.Empty(problems);
            Assert.Equal(seconds, (long)Read(json).TotalSeconds);
            return;
        }
        // Only a fragment is compared, so the two messages may differ around it.
        Assert.Contains(problem, Assert.Single(problems), StringComparison.Ordinal);
        Assert.Contains(problem, Assert.Throws<JsonSerializationException>(() => Read(json)).Message, StringComparison.Ordinal);
    }

    private static TimeSpan Read(string json) => JsonConvert.DeserializeObject<TimeSpan>(json, new TimeSpanJsonConverter());
}
