namespace QuenMark.Firebase.Auth;

/// <summary>The player's account in the cloud.</summary>
public interface IAuthController
{
    /// <summary>The account has changed. True when there is one.</summary>
    event Action<bool>? OnAuthenticate;

    /// <summary>The sign-in service has taken the player's consent back.</summary>
    event Action? OnRevoked;

    bool IsAuthenticate { get; }

    bool IsAnonymous { get; }

    string GetUserId { get; }

    bool Initialize();

    /// <summary>False when the player gave up.</summary>
    Task<bool> SignIn();

    /// <summary>False when there is an account already.</summary>
    Task<bool> SignInAnonymous();

    Task<bool> SignOut();
}
