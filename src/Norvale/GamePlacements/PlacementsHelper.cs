/*
 * Chooses one moment for each change of screen and activates it. Each transition has a list in
 * order of precedence; ActivateTransition takes the first entry that the regulator calls due and
 * passes it to Placements. A level that ended with an ad leaves two flags up, so after the ad's
 * moment was chosen the plain one is lowered too.
 */
using Norvale.Dialogs;

namespace Norvale.GamePlacements;

/// <summary>Between two screens several moments may be due. The first one counts.</summary>
public static class PlacementsHelper
{
    /// <summary>
    /// The order decides: if the return from the game screen is due, the two level moments are not
    /// activated and their flags stay up for a later transition.
    /// </summary>
    private static readonly PlacementType[] FromGameScreenToMainMenuTransitionPlacements =
    [
        PlacementType.BackToMainScreenFromGameScreen,
        PlacementType.MainScreenLevelCompleteWithInterstitial,
        PlacementType.MainScreenLevelComplete,
    ];

    private static readonly PlacementType[] FromGameScreenToFinalScreenTransitionPlacements =
        [PlacementType.FinalScreenLevelCompleteWithInterstitial, PlacementType.FinalScreenLevelComplete];

    private static readonly PlacementType[] ToGameScreenTransitionPlacements =
    [
        PlacementType.GameScreenLevelStartWithInterstitial,
        PlacementType.GameScreenLevelReopen,
        PlacementType.GameScreenLevelStart,
    ];

    /// <summary>
    /// These moments are all lowered together, so their order has no effect.
    /// </summary>
    private static readonly PlacementType[] InterstitialPlacements =
    [
        PlacementType.FinalScreenLevelCompleteWithInterstitial,
        PlacementType.GameScreenLevelStartWithInterstitial,
        PlacementType.MainScreenLevelCompleteWithInterstitial,
    ];

    /// <summary>Like the others, it gives the dialog that an offer opened, or null.</summary>
    public static BaseDialogController? ActivateOnFromGameScreenToMainMenuTransition()
    {
        BaseDialogController? dialog = ActivateTransition(FromGameScreenToMainMenuTransitionPlacements, out PlacementType chosen);
        // Otherwise the same completed level could open a second offer at the next return. This
        // happens even if no offer opened.
        if (chosen == PlacementType.MainScreenLevelCompleteWithInterstitial)
        {
            Placements.Instance.MarkAsActivated(PlacementType.MainScreenLevelComplete);
        }
        return dialog;
    }

    public static BaseDialogController? ActivateOnFromGameScreenToFinalScreenTransition()
    {
        BaseDialogController? dialog = ActivateTransition(FromGameScreenToFinalScreenTransitionPlacements, out PlacementType chosen);
        if (chosen == PlacementType.FinalScreenLevelCompleteWithInterstitial)
        {
            Placements.Instance.MarkAsActivated(PlacementType.FinalScreenLevelComplete);
        }
        return dialog;
    }

    /// <summary>
    /// The chosen moment needs no follow-up here, because the start and reopen conditions read the
    /// live level and keep no flag.
    /// </summary>
    public static BaseDialogController? ActivateOnToGameScreenTransition() => ActivateTransition(ToGameScreenTransitionPlacements, out _);

    /// <summary>Nothing may come between the player and a tutorial, nor later for the ad before it.</summary>
    public static void MarkAsActivatedInterstitialPlacements() => Array.ForEach(InterstitialPlacements, Placements.Instance.MarkAsActivated);

    private static BaseDialogController? ActivateTransition(PlacementType[] placements, out PlacementType chosen)
    {
        // Activate refuses None, so without a due moment nothing changes and the dialog is null.
        chosen = Array.Find(placements, Placements.Instance.CanActivateByPlacementRules); // none: None
        Placements.Instance.Activate(chosen, out BaseDialogController? dialog);
        return dialog;
    }
}
