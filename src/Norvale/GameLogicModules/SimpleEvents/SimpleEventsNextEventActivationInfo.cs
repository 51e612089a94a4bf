using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>The start that the player will be reminded of.</summary>
public sealed record SimpleEventsNextEventActivationInfo(DateTime ActivationDate, SimpleEventActivityInfo ActivationInfo);
