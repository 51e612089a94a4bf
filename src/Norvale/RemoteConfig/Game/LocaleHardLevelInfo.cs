using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class LocaleHardLevelInfo
{
    /// <summary>Also the levels with a word that crosses no other.</summary>
    [Required] public bool ShowOnLevelsWithSeparateWord;

    /// <summary>Level numbers.</summary>
    [Required] public List<int> ShowOnLevels = [];
}
