using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>How many attempts a level of this size gives.</summary>
public sealed class SimpleEventsCatchElementsEventTaskElementLifecycleInfo
{
    [Required] public SimpleEventsCatchElementsEventTaskLevelRestrictionsInfo LevelRestrictions = new();

    [Required] public int AttemptsToCatchElement;
}
