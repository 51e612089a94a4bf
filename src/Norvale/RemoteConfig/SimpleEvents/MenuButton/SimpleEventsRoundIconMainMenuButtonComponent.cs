/*
 * Configures a main menu button from two pictures, serialized under the component name that its
 * attribute gives.
 */
using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

[SettingsComponentSerializing("SE-MainMenuButton-RoundIcon")]
public sealed class SimpleEventsRoundIconMainMenuButtonComponent : ISimpleEventsMainMenuButtonComponent
{
    [Required] public SpriteWebFile Icon = new();

    [Required] public SpriteWebFile Background = new();
}
