using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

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
    [Required, MinLength(1)] public Dictionary<int, string> AttemptCatchColors = [];

    [Required] public LocaleContainer TutorialTaskFirstDescription = new();

    [Required] public LocaleContainer TutorialTaskSecondDescription = new();

    public string GetId() => "CatchElements";

    public int GetPointsPerEventProgressStep() => AmountOfPointsPerElement;
}
