using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>Timed events and the days on which they begin.</summary>
[RemoteConfigSetting("nv_simple_events_settings", LocalePath = "GameEvents")]
public sealed class SimpleEventsSettings : BaseRemoteConfigSettingsGeneric<SimpleEventsSettings>
{
    public const int DaysInWeek = 7;

    [Required] public bool Enabled;

    /// <summary>The time that must be left for a player's first event of a kind to begin.</summary>
    [Required] public TimeSpan FirstEventsActivationMinimumTime;

    /// <summary>For each day; the first entry that fits counts.</summary>
    [Required, MinLength(DaysInWeek), MaxLength(DaysInWeek)]
    public Dictionary<DayOfWeekNameType, List<SimpleEventActivityInfo>> EventsStartCalendar = [];

    /// <summary>By their id.</summary>
    [Required, HasWebFiles] public Dictionary<string, SimpleEventInfo> Events = [];

    protected override bool IsConfigValidInternal(SimpleEventsSettings config, List<string> errors)
    {
        errors.AddRange(config.Events.Where(static pair => !pair.Value.IsComplete).Select(static pair => $"The event {pair.Key} is not complete."));
        return errors.Count == 0;
    }

    protected override void ApplyNewConfigData(SimpleEventsSettings config)
    {
        TakeFields(config);
        foreach (DayOfWeekNameType day in EnumExtensions<DayOfWeekNameType>.EnumsArray)
        {
            if (day != DayOfWeekNameType.None)
            {
                EventsStartCalendar.TryAdd(day, []);
            }
        }
        foreach (SimpleEventInfo info in Events.Values)
        {
            info.UnlockLevel--;
        }
    }

    protected override Task UpdateInternal()
    {
        foreach ((string id, SimpleEventInfo info) in Events)
        {
            info.LoadPictures($"{Key}: The event '{id}' does not begin");
        }
        return Task.CompletedTask;
    }

    internal override IEnumerable<string> FindSlips() =>
        from day in EventsStartCalendar
        from entry in day.Value
        let slip = !Events.ContainsKey(entry.EventId) ? $"There is no '{entry.EventId}' in Events."
            : !entry.CanBegin ? $"The StartTime and Duration of '{entry.EventId}' leave it no time on that day."
            : null
        where slip is not null
        select $"{day.Key} has no event. {slip}";
}

/// <summary>When an event can begin.</summary>
public sealed class SimpleEventActivityInfo
{
    [Required] public string EventId = "";

    /// <summary>From the start of the day.</summary>
    [Required] public TimeSpan StartTime;

    [Required] public TimeSpan Duration;

    /// <summary>Some of its time lies on its day. Events begin on no other.</summary>
    [JsonIgnore] public bool CanBegin => Duration > TimeSpan.Zero && StartTime < TimeSpan.FromDays(1) && StartTime + Duration > TimeSpan.Zero;

    public bool SameAs(SimpleEventActivityInfo? other) =>
        other is not null && EventId == other.EventId && StartTime == other.StartTime && Duration == other.Duration;
}

/// <summary>A timed event: its task, its look, and ten steps of rewards.</summary>
public sealed class SimpleEventInfo
{
    public const int FixedRewardsAmountForSimpleEvent = 10;

    /// <summary>The id of the level that opens it.</summary>
    [Required] public int UnlockLevel;

    /// <summary>The reminder that it begins; empty means none.</summary>
    [Required] public string EventIsAvailableNotificationId = "";

    /// <summary>One point of progress.</summary>
    [Required] public SpriteWebFile ProgressElementIcon = new();

    [Required, MinLength(1), HasWebFiles] public SettingsComponentMapGeneric<ISimpleEventsEventTaskComponent> EventTaskComponents = [];

    [Required, MinLength(1), HasWebFiles] public SettingsComponentMapGeneric<ISimpleEventsMainMenuButtonComponent> MainMenuButtonComponents = [];

    [Required, MinLength(1), HasWebFiles] public SettingsComponentMapGeneric<ISimpleEventsRewardsDialogComponent> RewardsDialogComponents = [];

    [Required, MinLength(FixedRewardsAmountForSimpleEvent), MaxLength(FixedRewardsAmountForSimpleEvent), HasWebFiles]
    public List<SimpleEventsRewardChainElement> RewardsChain = [];

    [JsonIgnore] public WebFilesContainer? WebFilesContainer;

    [JsonIgnore]
    public bool IsComplete => EventTaskComponents.Count > 0 && MainMenuButtonComponents.Count > 0 && RewardsDialogComponents.Count > 0
        && RewardsChain.Count == FixedRewardsAmountForSimpleEvent;

    /// <summary>For an event that begins: with progress of its own, and the same pictures.</summary>
    public SimpleEventInfo Copy()
    {
        var copy = (SimpleEventInfo)MemberwiseClone();
        copy.RewardsChain = RewardsChain.ConvertAll(static step =>
            new SimpleEventsRewardChainElement { AmountOfPointsToUnlock = step.AmountOfPointsToUnlock, Rewards = step.Rewards });
        return copy;
    }

    public ISimpleEventsEventTaskComponent GetEventTaskComponent() => EventTaskComponents.Values.First();

    public ISimpleEventsMainMenuButtonComponent GetMainMenuButtonComponent() => MainMenuButtonComponents.Values.First();

    public ISimpleEventsRewardsDialogComponent GetRewardsDialogComponent() => RewardsDialogComponents.Values.First();
}

/// <summary>One step of an event's rewards.</summary>
public sealed class SimpleEventsRewardChainElement
{
    /// <summary>Beyond the step before.</summary>
    [Required, Range(1, int.MaxValue)] public int AmountOfPointsToUnlock;

    [Required, MinLength(1), HasWebFiles] public List<SingleRewardItem> Rewards = [];

    public bool IsAnalyticProgressSent;
}
