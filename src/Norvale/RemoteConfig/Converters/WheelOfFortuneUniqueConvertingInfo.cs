/*
 * Inherits the icon map and default unchanged, as the type for the wheel.
 */
namespace Norvale.RemoteConfig;

public sealed class WheelOfFortuneUniqueConvertingInfo : RewardViewConvertingInfo;
