/*
 * Inherits its icon map and default unchanged, as a separate type for these settings.
 */
namespace Norvale.RemoteConfig;

public sealed class LevelCompleteProgressBarUniqueConvertingInfo : RewardViewConvertingInfo;
