/*
 * Configures a rewards dialog from two pictures and two localized texts. SimpleEventInfo returns
 * the first dialog component of its map, typed as the interface.
 */
using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

[SettingsComponentSerializing("SE-RewardsDialog-ChainOfTiles")]
public sealed class SimpleEventsChainOfTilesRewardsDialogInfoComponent : ISimpleEventsRewardsDialogComponent
{
    [Required] public SpriteWebFile HeaderBackground = new();

    [Required] public SpriteWebFile ProgressElementIcon = new();

    [Required] public LocaleContainer Title = new();

    [Required] public LocaleContainer EventTaskDescription = new();
}
