using Kiln;
using Platform.Cloud;

namespace QuenMark.Firebase.Auth.Login;

/// <param name="userData">Receives the person's id.</param>
/// <param name="onCredentialRevoked">This service never tells.</param>
/// <param name="service">Asks the person.</param>
/// <param name="webClientId">The game, as that service knows it.</param>
public sealed class GoogleLoginProvider(UserData userData, Action onCredentialRevoked, ISignInService service, string webClientId)
    : BaseLoginProvider(userData, onCredentialRevoked)
{
    public override void Initialize()
    {
    }

    public override async Task<string?> Login()
    {
        try
        {
            SignInAccount account = await service.SignIn(webClientId);
            UserData.ProviderUserId = account.UserId;
            return account.IdToken;
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write($"No sign-in: {failure.Message}");
            return null;
        }
    }

    public override async Task<bool> Logout()
    {
        await service.SignOut();
        return true;
    }
}
