using System.ComponentModel.DataAnnotations;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>What becomes of rewards that hold hints of a kind that is switched off.</summary>
[RemoteConfigSetting("nv_items_converter_settings")]
[NotConvertableInfo]
public sealed class ItemsConverterSettings : BaseRemoteConfigSettingsGeneric<ItemsConverterSettings>
{
    [Required] public HintItemsConvertingInfo Hints = new();

    [Required] public RewardBoosterComponentsConvertInfo RewardBoosterComponents = new();

    [Required] public WheelOfFortuneUniqueConvertingInfo WheelOfFortune = new();

    [Required] public SimpleEventsUniqueConvertingInfo SimpleEvents = new();

    [Required] public LevelCompleteProgressBarUniqueConvertingInfo LevelCompleteProgressBar = new();

    protected override void ApplyNewConfigData(ItemsConverterSettings config)
    {
        Hints = config.Hints;
        RewardBoosterComponents = config.RewardBoosterComponents;
        WheelOfFortune = config.WheelOfFortune;
        SimpleEvents = config.SimpleEvents;
        LevelCompleteProgressBar = config.LevelCompleteProgressBar;
    }
}
