namespace Norvale.Tests.Services.Analytics;

public sealed class SessionEventsTests
{
    [Theory]
    [InlineData(-11)]
    [InlineData(0)]
    [InlineData(14)]
    public void RetentionDaysAreCaughtUpOnce(int hoursFromUtc)
    {
        Reports reports = new();
        reports.Host.Calendar.Zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(hoursFromUtc), "there", "there");
        reports.Controller.TrackRetention();
        Assert.Equal(["nv_retention_day 0"], reports.Take());

        reports = reports.Restart(TimeSpan.FromHours(23.5));
        reports.Controller.TrackRetention();
        Assert.Equal(["nv_retention_day 0"], reports.Take());

        reports = reports.Restart(TimeSpan.FromDays(5));
        reports.Controller.TrackRetention();
        reports.Controller.TrackRetention();
        Assert.Equal(
            [
                "retention_day_1", "retention_day_2", "retention_day_3", "retention_day_4", "retention_day_5",
                "nv_retention_day 5", "nv_retention_day 5",
            ],
            reports.Take());
        reports.Dispose();
    }
}
