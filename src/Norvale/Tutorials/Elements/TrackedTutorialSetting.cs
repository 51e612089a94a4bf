/*
 * Reports a tutorial's start and end to analytics. Showing it sends a global step ending in _show,
 * and its hide callback one ending in _complete, each followed by a BI event. Subclasses can
 * switch off the steps, but not the BI events.
 */
using Norvale.Services.Analytics;

namespace Norvale.Tutorials;

/// <summary>A tutorial that tells analytics when it comes and goes.</summary>
/// <param name="name">Its name there.</param>
public abstract class TrackedTutorialSetting(string name) : TutorialSetting
{
    protected virtual bool TracksStepOnShow => true;

    protected virtual bool TracksStepOnHide => true;

    public override void OnShow()
    {
        base.OnShow();
        if (TracksStepOnShow)
        {
            AnalyticsController.Instance.TrackGlobalTutorialStep($"{name}_show");
        }
        TrackTutorialBi("show", name);
    }

    public override void HideCallback()
    {
        if (TracksStepOnHide)
        {
            AnalyticsController.Instance.TrackGlobalTutorialStep($"{name}_complete");
        }
        TrackTutorialBi("close", name);
    }
}
