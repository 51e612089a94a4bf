/*
 * Checks which session records an analytics client sends and what they carry. Each test starts its
 * own client, moves the clock, focus or calendar of that client's host, and then takes the queued
 * records in the order they were sent. Taking removes them, so the two records of the start must
 * be taken before later ones are compared.
 */
using Newtonsoft.Json.Linq;

namespace Quenmark.Tests.BiAnalytics;

public sealed class SessionTests
{
    [Fact]
    public void EachStartBeginsASessionAndTellsHowLongTheLastOneWas()
    {
        using BiClient client = new();
        Assert.Equal(["first_launch", "new_session default"], client.Take(2));
        client.Host.StepFor(20);
        client.Restart(TimeSpan.FromMinutes(1));
        string[] told = client.Take(2);
        Assert.Matches("^end_session 2[2-4]$", told[0]);
        Assert.Equal("new_session default", told[1]);
    }

    [Theory]
    [InlineData(600, "")]
    [InlineData(601, "end_session 30, new_session background")]
    public void OnlyALongAbsenceEndsASession(int seconds, string expected)
    {
        using BiClient client = new();
        client.Host.SetFocused(true); // nobody was away yet
        client.Take(2);
        // Steps to exactly 30 seconds of real time, so the session that ends has a known length.
        client.Host.StepOnce(30 - (float)client.Host.Clock.RealTime);
        client.Host.SetFocused(false);
        client.Host.StepOnce(seconds);
        client.Host.SetFocused(true);
        client.Host.StepFor(10);
        string told = expected.Length > 0 ? string.Join(", ", client.Take(2)) : "";
        Assert.Equal((expected, 0), (told, client.TakeRecords().Length));
        client.Client.SendEvent("shop_opened", null);
        JToken facts = client.TakeRecords(1)[0]["main_data"]!;
        Assert.Equal(expected.Length > 0 ? 2 : 1, (int)facts["session_number"]!);
        // An absence of 600 seconds still counts as play, 30 + 600 = 630; one of 601 leaves only
        // the 30 before it.
        Assert.InRange((int)facts["playtime"]!, expected.Length > 0 ? 30 : 630, expected.Length > 0 ? 60 : 660);
    }

    [Fact]
    public void DaysCountByThePlayersCalendar()
    {
        using BiClient client = new();
        // Two seconds before midnight: the two start records fall on day 1, the event after ten
        // seconds on day 2.
        client.Host.Calendar.SetUtcNow(new DateTime(2026, 5, 1, 23, 59, 58, DateTimeKind.Utc));
        client.Host.StepFor(10);
        client.Client.SendEvent("shop_opened", null);
        Assert.Equal([1, 1, 2], client.TakeRecords(3).Select(static record => (int)record["main_data"]!["active_day"]!));
    }
}
