using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>What the player does in an event.</summary>
public interface ISimpleEventsEventTaskComponent : ISettingsComponent
{
    /// <summary>The same for all events of this kind.</summary>
    string GetId();

    int GetPointsPerEventProgressStep();
}

[SettingsComponentSerializing("SE-EventTask-CompleteLevels")]
public sealed class SimpleEventsCompleteLevelsEventTaskComponent : ISimpleEventsEventTaskComponent
{
    [Required] public int AmountOfPointsPerLevel;

    [Required] public LocaleContainer TutorialTaskDescription = new();

    public string GetId() => "CompleteLevels";

    public int GetPointsPerEventProgressStep() => AmountOfPointsPerLevel;
}

[SettingsComponentSerializing("SE-EventTask-CollectWords")]
public sealed class SimpleEventsCollectWordsEventTaskComponent : ISimpleEventsEventTaskComponent
{
    [Required] public int AmountOfPointsPerWord;

    [Required] public LocaleContainer TutorialTaskDescription = new();

    public string GetId() => "CollectWords";

    public int GetPointsPerEventProgressStep() => AmountOfPointsPerWord;
}

/// <summary>An element lies on a cell of some levels. The player catches it by finding a word there before the attempts are used up.</summary>
[SettingsComponentSerializing("SE-EventTask-CatchElements")]
public sealed class SimpleEventsCatchElementsEventTaskComponent : ISimpleEventsEventTaskComponent
{
    [Required] public SpriteWebFile ElementCrosswordIcon = new();

    [Required] public SpriteWebFile ElementCrosswordAura = new();

    [Required] public int AmountOfPointsPerElement;

    /// <summary>How many levels pass until the next element.</summary>
    [Required] public int AmountOfLevelsPerElementSpawn;

    [Required, MinLength(1)] public List<SimpleEventsCatchElementsEventTaskElementLifecycleInfo> ElementLifecycle = [];

    /// <summary>The aura's colour by the attempts that are left.</summary>
    [Required, MinLength(1), ColorText] public Dictionary<int, string> AttemptCatchColors = [];

    [Required] public LocaleContainer TutorialTaskFirstDescription = new();

    [Required] public LocaleContainer TutorialTaskSecondDescription = new();

    public string GetId() => "CatchElements";

    public int GetPointsPerEventProgressStep() => AmountOfPointsPerElement;
}

/// <summary>How many attempts a level of this size gives.</summary>
public sealed class SimpleEventsCatchElementsEventTaskElementLifecycleInfo
{
    [Required] public SimpleEventsCatchElementsEventTaskLevelRestrictionsInfo LevelRestrictions = new();

    [Required] public int AttemptsToCatchElement;
}

public sealed class SimpleEventsCatchElementsEventTaskLevelRestrictionsInfo
{
    [Required] public int MinWords;

    [Required] public int MaxWords;
}
