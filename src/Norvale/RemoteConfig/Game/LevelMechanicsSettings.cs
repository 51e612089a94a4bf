/*
 * Keeps the settings for special crossword cells switched off and empty: Initialize restores that
 * state before the base class goes on, so lookups through GetMechanicsSettings then find nothing
 * until records are added.
 */
using System.ComponentModel.DataAnnotations;
using Norvale.Screens;

namespace Norvale.RemoteConfig;

/// <summary>Special cells of the crossword. They have no key, so they stay as they are here: off.</summary>
public sealed class LevelMechanicsSettings : BaseRemoteConfigSettingsGeneric<LevelMechanicsSettings>
{
    public static readonly IReadOnlyList<CrosswordMechanics> MechanicsTypes = [];

    [Required] public CoinWordsMechanicsInfo CoinWords = new();

    [Required] public List<LevelMechanicsInfo> Mechanics = [];

    public override Task Initialize()
    {
        CoinWords = new CoinWordsMechanicsInfo();
        Mechanics = [];
        return base.Initialize();
    }

    /// <summary>
    /// The first record of that type wins; null means there is none.
    /// </summary>
    public LevelMechanicsInfo? GetMechanicsSettings(CrosswordMechanics type) => Mechanics.Find(info => info.MechanicsType == type);

    /// <summary>
    /// Asks for a record for each type in MechanicsTypes. That list is empty, and All is true for
    /// an empty list, so a config passes even without records.
    /// </summary>
    protected override bool IsConfigValidInternal(LevelMechanicsSettings config, List<string> errors) =>
        MechanicsTypes.All(type => config.GetMechanicsSettings(type) is not null);
}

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

public sealed class CoinWordsMechanicsInfo
{
    [Required] public bool Enabled;
}
