namespace Platform.Cloud;

/// <summary>The accounts of the cloud.</summary>
public interface ICloudAuthentication
{
    /// <summary>Raised on any thread, even if nothing has changed.</summary>
    event Action? StateChanged;

    CloudUser? CurrentUser { get; }

    Task SignInAnonymously();

    Task SignIn(string idToken);

    void SignOut();
}
