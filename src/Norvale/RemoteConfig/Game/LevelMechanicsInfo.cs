/*
 * One record of level numbers, priority and coin value for a MechanicsType;
 * LevelMechanicsSettings.GetMechanicsSettings returns the first record that matches.
 */
using System.ComponentModel.DataAnnotations;
using Norvale.Screens;

namespace Norvale.RemoteConfig;

public sealed class LevelMechanicsInfo
{
    [Required] public CrosswordMechanics MechanicsType;

    [Required] public int MinUnlockedLevel;

    [Required] public int PeriodicityOfLevels;

    [Required] public int Priority;

    [Required] public int CoinValue;

    /// <summary>A negative id bars that level.</summary>
    [Required] public List<int> LevelIds = [];
}
