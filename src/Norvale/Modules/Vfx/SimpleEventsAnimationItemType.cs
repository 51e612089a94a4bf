namespace Norvale.Modules;

/// <summary>What flies for an event.</summary>
public enum SimpleEventsAnimationItemType
{
    DefaultProgressElement = 0,
}
