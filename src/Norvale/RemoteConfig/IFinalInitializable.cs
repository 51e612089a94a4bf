namespace Norvale.RemoteConfig;

/// <summary>Has a second step of its start, right before the first screen opens.</summary>
public interface IFinalInitializable
{
    Task FinalInitialize();
}
