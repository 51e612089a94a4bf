/*
 * Defines how an event looks: one interface for its menu button and one for its rewards dialog,
 * each with an implementation that only holds data. SimpleEventInfo keeps a map for each
 * interface, and its getters return the first value of that map.
 */
using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

public interface ISimpleEventsMainMenuButtonComponent : ISettingsComponent;

[SettingsComponentSerializing("SE-MainMenuButton-RoundIcon")]
public sealed class SimpleEventsRoundIconMainMenuButtonComponent : ISimpleEventsMainMenuButtonComponent
{
    [Required] public SpriteWebFile Icon = new();

    [Required] public SpriteWebFile Background = new();
}

public interface ISimpleEventsRewardsDialogComponent : ISettingsComponent;

[SettingsComponentSerializing("SE-RewardsDialog-ChainOfTiles")]
public sealed class SimpleEventsChainOfTilesRewardsDialogInfoComponent : ISimpleEventsRewardsDialogComponent
{
    [Required] public SpriteWebFile HeaderBackground = new();

    /// <summary>
    /// Set apart from SimpleEventInfo.ProgressElementIcon; neither is filled from the other here.
    /// </summary>
    [Required] public SpriteWebFile ProgressElementIcon = new();

    [Required] public LocaleContainer Title = new();

    [Required] public LocaleContainer EventTaskDescription = new();
}
