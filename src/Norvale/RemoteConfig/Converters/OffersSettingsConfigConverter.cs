/*
 * Converts the containers of each offer in each set, and then the containers that belong to the
 * sets themselves.
 */
namespace Norvale.RemoteConfig;

public sealed class OffersSettingsConfigConverter : ConfigConverter<OffersSettings>
{
    protected override void Convert(OffersSettings config)
    {
        foreach (SaleOffer offer in config.Sets.SelectMany(static set => set.Offers))
        {
            TryConvert(offer.Containers);
        }
        config.Sets.ForEach(static set => TryConvert(set.Containers));
    }
}
