namespace QuenMark.Firebase.Auth.Login;

/// <summary>One way to sign in.</summary>
public interface ILoginProvider
{
    /// <summary>The token that proves who the person is; null when they gave up or it failed.</summary>
    Task<string?> Login();

    Task<bool> Logout();
}
