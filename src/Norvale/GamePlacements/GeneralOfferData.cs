/*
 * Holds an offer's cooldown end; the default date is long past, so a new offer starts free.
 */
namespace Norvale.GamePlacements;

public sealed class GeneralOfferData
{
    /// <summary>In UTC.</summary>
    public DateTime CooldownEndDate;
}
