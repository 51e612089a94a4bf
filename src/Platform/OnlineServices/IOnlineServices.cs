namespace Platform.OnlineServices;

/// <summary>What the purchase store needs to be up before it starts.</summary>
public interface IOnlineServices
{
    /// <summary>May complete on any thread.</summary>
    Task Initialize(string environment);
}
