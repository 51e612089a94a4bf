/*
 * Pairs two event names, either of which may be null.
 */
namespace Norvale.RemoteConfig;

public sealed class FacebookEventMappingInfo
{
    public string? AppEvent;
    public string? FacebookEvent;
}
