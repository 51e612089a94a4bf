using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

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
