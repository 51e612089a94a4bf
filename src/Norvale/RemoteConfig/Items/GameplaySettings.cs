/*
 * Holds the remotely configured miles for a word; its declared range allows zero but nothing
 * negative.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_gameplay_settings")]
public sealed class GameplaySettings : BaseRemoteConfigSettingsGeneric<GameplaySettings>
{
    [Required, Range(0, int.MaxValue)] public int AmountOfMilesPerWord;
}
