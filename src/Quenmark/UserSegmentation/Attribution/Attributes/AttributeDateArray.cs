using Quenmark.Timewatch;

namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>
/// A list that begins a new period by itself: every calendar day when it fills days, otherwise at every start of the game
/// after it was last written.
/// </summary>
public abstract class AttributeDateArray<T>(string key, bool fillEmpty, IAttributionTimeProvider? timeProvider)
    : AttributeArray<T>(key) where T : struct
{
    private const int MostEntries = 90;

    private readonly IAttributionTimeProvider _attributionTimeProvider = timeProvider ?? AttributionTimeProviderRuntime.Instance;

    /// <summary>When the last period began.</summary>
    public DateTime CurrentDate { get; private set; }

    protected override void Read()
    {
        base.Read();
        DateTime now = _attributionTimeProvider.Now;
        DateTime stored = DataService.GetDateTime(DateKey, now);
        CurrentDate = PlausibleDate.Start(stored, now);
        if (CurrentDate < now)
        {
            FillDays(now);
            CurrentDate = now;
        }
        if (CurrentDate != stored)
        {
            Write();
        }
    }

    protected override void Write()
    {
        base.Write();
        DataService.SetDateTime(DateKey, CurrentDate);
    }

    private void FillDays(DateTime now)
    {
        int periods = fillEmpty ? Math.Clamp((now.Date - CurrentDate.Date).Days, 0, MostEntries) : 1;
        Values = [.. Enumerable.Repeat(default(T), periods), .. Values.Take(MostEntries - periods)];
    }
}
