/*
 * Inherits the icon map and default unchanged, as the type for simple events.
 */
namespace Norvale.RemoteConfig;

public sealed class SimpleEventsUniqueConvertingInfo : RewardViewConvertingInfo;
