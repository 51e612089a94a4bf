/*
 * Keeps in local storage whether the offer was shown; nothing is cached, so each read asks the
 * storage again.
 */
using Norvale.Services;

namespace Norvale.GameLogicModules;

public sealed class NoAdsPromoLogicModuleData
{
    private const string ShownKey = "_IsNoAdsPromoShownProperty";

    public bool IsNoAdsPromoShown
    {
        get => DataServices.Local.GetBool(ShownKey);
        set => DataServices.Local.SetBool(ShownKey, value);
    }
}
