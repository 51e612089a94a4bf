/*
 * Carries one length of time, used by StoreBundleItem as its Period.
 */
namespace Norvale.RemoteConfig;

public sealed class StorePeriodItem
{
    public TimeSpan Duration;
}
