namespace Norvale.RemoteConfig;

/// <summary>What the player does in an event.</summary>
public interface ISimpleEventsEventTaskComponent : ISettingsComponent
{
    /// <summary>The same for all events of this kind.</summary>
    string GetId();

    int GetPointsPerEventProgressStep();
}
