using System.ComponentModel.DataAnnotations;
using Norvale.Data;
using Norvale.Services.Localization;

namespace Norvale.RemoteConfig;

/// <summary>An amount of one item: what every reward and every bundle is made of.</summary>
public sealed class StoreContainer
{
    [Required, DeniedValues(PlayerItem.None)] public PlayerItem Type;

    [Required, Range(1, ConfigRules.MostItems)] public int Amount = -1;

    /// <summary>Shown in place of the amount, for what cannot be counted.</summary>
    public LocaleContainer? Description;

    public bool ShowAsBonus;

    public static string GetCountValueFormatter(StoreContainer container, int count, string format) =>
        container.Type == PlayerItem.NoAds
            ? container.Description.GetCurrentLanguageText(canReturnDefault: false)
            : string.Format(Numbers.Format, format, count);
}
