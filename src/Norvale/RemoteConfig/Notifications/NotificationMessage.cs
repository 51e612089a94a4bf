/*
 * Holds the two localized texts of a notification, either possibly null.
 */
namespace Norvale.RemoteConfig;

public sealed class NotificationMessage
{
    public LocaleContainer? TitleText;

    public LocaleContainer? LocalizedText;
}
