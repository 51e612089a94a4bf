/*
 * Picks a dialog by the runtime type of one of the event's components: that type is the key to a
 * map of show functions, so each component type in use needs an entry there.
 */
using Norvale.Dialogs;

namespace Norvale.GameLogicModules;

/// <summary>Opens the dialogs that fit an event.</summary>
public sealed class SimpleEventsUiProvider(
    SimpleEventsLogicModulePublicInfo info,
    SimpleEventsRewardsDialogsImplementationInfoProvider rewardsDialogs,
    SimpleEventsImplementationInfoProvider implementations)
{
    /// <summary>
    /// Null simply opens nothing; there is no fallback to the current event here.
    /// </summary>
    public BaseDialogController? ShowActiveEventRewardsDialog(ActivatedSimpleEventData? data) =>
        data is null ? null : rewardsDialogs.GetRewardsDialogsShowFuncMap[data.EventInfo.GetRewardsDialogComponent().GetType()](data);

    /// <param name="data">Null for the current event.</param>
    public BaseDialogController? ShowActiveEventTutorialDialog(ActivatedSimpleEventData? data) => (data ?? info.CurrentEventData) is { } shown
        ? implementations.GetTutorialDialogsShowFuncMap[shown.EventInfo.GetEventTaskComponent().GetType()](shown)
        : null;
}
