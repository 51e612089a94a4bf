namespace Platform.Cloud;

/// <summary>Asks a person who they are.</summary>
public interface ISignInService
{
    /// <summary>Fails when the person gives up.</summary>
    /// <param name="clientId">The game, as the service knows it.</param>
    Task<SignInAccount> SignIn(string clientId);

    Task SignOut();
}
