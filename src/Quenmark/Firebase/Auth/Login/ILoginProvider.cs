namespace QuenMark.Firebase.Auth.Login;

/// <summary>One way to sign in.</summary>
public interface ILoginProvider
{
    void Initialize();

    /// <summary>The token that proves who the person is; null when they gave up or it failed.</summary>
    Task<string?> Login();

    Task<bool> Logout();
}

/// <param name="userData">Receives the person's id.</param>
/// <param name="onCredentialRevoked">For a service that tells when the person takes the consent back.</param>
public abstract class BaseLoginProvider(UserData userData, Action onCredentialRevoked) : ILoginProvider
{
    protected UserData UserData { get; } = userData;

    protected Action OnCredentialRevoked { get; } = onCredentialRevoked;

    public abstract void Initialize();

    public abstract Task<string?> Login();

    public abstract Task<bool> Logout();
}
