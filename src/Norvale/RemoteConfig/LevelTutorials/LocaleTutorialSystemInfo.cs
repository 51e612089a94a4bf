/*
 * Holds one language's tutorial levels, looked up by level id plus one.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class LocaleTutorialSystemInfo
{
    /// <summary>By level number.</summary>
    [Required] public Dictionary<int, TutorialLevelInfo> LevelsInfo = [];
}
