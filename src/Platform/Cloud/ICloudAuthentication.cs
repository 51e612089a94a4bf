namespace Platform.Cloud;

/// <summary>The accounts of the cloud.</summary>
public interface ICloudAuthentication
{
    /// <summary>May come on any thread, also when nothing has changed.</summary>
    event Action? StateChanged;

    CloudUser? CurrentUser { get; }

    Task SignInAnonymously();

    Task SignIn(string idToken);

    void SignOut();
}
