using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs.Settings;

/// <summary>The lower end of the settings: help, the texts one agreed to, and the version. Only what leads somewhere shows.</summary>
public sealed class InformationLinks : Column
{
    private const float LinkHeight = 56;

    public InformationLinks()
    {
        Spacing = 24;
        LinkSettings links = LinkSettings.Instance;
        if (links.SupportAddress.Length > 0)
        {
            PushButton support = Buttons.Refusal("").Saying(LocalizationKeys.MainScreenSettingsHelpKey);
            support.Traits.Add(new OpenEmail { Url = links.SupportAddress, PassPhrase = links.SupportPassPhrase });
            Add(support);
        }
        Row pages = new();
        AddPage(pages, LocalizationKeys.DialogSettingsLinkTermsOfServiceKey, links.TermsOfUse);
        AddPage(pages, LocalizationKeys.DialogSettingsLinkPrivacyPolicyKey, links.PrivacyPolicy)
            ?.OnUrlClick += static () => AnalyticsController.Instance.TrackPrivacyPolicyClick();
        if (pages.Children.Count > 0)
        {
            Add(pages);
        }
        Add(new BuildVersionView());
    }

    private static OpenUrlBrowser? AddPage(Row pages, string nameKey, string url)
    {
        if (url.Length == 0)
        {
            return null;
        }
        OpenUrlBrowser link = new() { Url = url };
        pages.Add(new Button
        {
            Size = new Vector2(Theme.ContentWidth / 2, LinkHeight),
            Traits = { link },
            Children = { new Label(Texts.Link) { Anchor = Anchor.Fill }.Saying(nameKey) },
        });
        return link;
    }
}
