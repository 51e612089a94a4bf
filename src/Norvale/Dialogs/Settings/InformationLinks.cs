/*
 * Stacks the help button, the page links and the version, all built once in the constructor from
 * LinkSettings. An empty address drops its button.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>The lower end of the settings: help, the texts one agreed to, and the version. Only what leads somewhere shows.</summary>
public sealed class InformationLinks : Column
{
    public InformationLinks()
    {
        Spacing = 24;
        LinkSettings links = LinkSettings.Instance;
        if (links.SupportAddress.Length > 0)
        {
            PushButton support = Buttons.Refusal("").Saying(LocalizationKeys.MainScreenSettingsHelpKey);
            // The trait takes over the click: it writes the mail and needs the pass phrase to lock
            // the ids in it.
            support.Traits.Add(new OpenEmail { Url = links.SupportAddress, PassPhrase = links.SupportPassPhrase });
            Add(support);
        }
        PageLinks pages = new(
            showNotify: true,
            (LocalizationKeys.DialogSettingsLinkTermsOfServiceKey, links.TermsOfUse, null),
            (LocalizationKeys.DialogSettingsLinkPrivacyPolicyKey, links.PrivacyPolicy, static () => AnalyticsController.Instance.TrackPrivacyPolicyClick()));
        // PageLinks skips pages without an address, so with both empty it has no children and is
        // not added.
        if (pages.Children.Count > 0)
        {
            Add(pages);
        }
        // The label takes its clicks through a child button as wide as the content, which carries
        // the trait for the cheat panel.
        Add(new BuildVersionView
        {
            Children = { new Button { Size = new Vector2(Theme.ContentWidth, 64), Traits = { new CheatPanelOpenComponent() } } },
        });
    }
}
