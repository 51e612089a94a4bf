namespace Norvale.GameLogicModules;

/// <summary>The way to one reward, in points beyond the reward before it.</summary>
public sealed record SimpleEventsProgressAnimationInfo(int OldProgressValue, int NewProgressValue, int MaxProgressValue);
