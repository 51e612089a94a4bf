using Kiln;
using Platform.Cloud;
using QuenMark.Firebase.Auth.Login;

namespace QuenMark.Firebase.Auth;

/// <summary>Follows the account that the cloud reports. Signing in and out only request a change, which the cloud then reports.</summary>
public sealed class AuthController : IAuthController
{
    private readonly ICloudAuthentication _firebaseAuth;
    private readonly ILoginProvider _loginProvider;
    private readonly IData<UserData> _userDataProvider = new UserDataProvider();

    public AuthController(ICloudAuthentication firebaseAuth, ISignInService signInService, string webClientId)
    {
        _firebaseAuth = firebaseAuth;
        _loginProvider = new GoogleLoginProvider(User, OnCredentialRevoked, signInService, webClientId);
    }

    public event Action<bool>? OnAuthenticate;

    public event Action? OnRevoked;

    public bool IsAuthenticate => User.IsAuthenticate;

    public bool IsAnonymous => User.IsAnonymous;

    public string GetUserId => User.FirebaseUserId;

    private UserData User => _userDataProvider.CurrentData;

    public bool Initialize()
    {
        Host host = Host.Current;
        _firebaseAuth.StateChanged += () => host.Post(OnSignChange);
        _loginProvider.Initialize();
        return true;
    }

    public async Task<bool> SignInAnonymous()
    {
        if (IsAuthenticate)
        {
            return false;
        }
        await _firebaseAuth.SignInAnonymously();
        return true;
    }

    public async Task<bool> SignIn()
    {
        if (await _loginProvider.Login() is not { } idToken)
        {
            return false;
        }
        await _firebaseAuth.SignIn(idToken);
        return true;
    }

    public async Task<bool> SignOut()
    {
        bool isLoggedOut = await _loginProvider.Logout();
        _firebaseAuth.SignOut();
        return isLoggedOut;
    }

    /// <summary>For a sign-in service that tells when its consent is taken back.</summary>
    public void OnCredentialRevoked()
    {
        _firebaseAuth.SignOut();
        OnRevoked?.Invoke();
    }

    private void OnSignChange()
    {
        CloudUser? user = _firebaseAuth.CurrentUser;
        if (user?.Id == User.FirebaseUserId)
        {
            return;
        }
        (User.FirebaseUserId, User.IsAnonymous) = (user?.Id ?? "", user?.IsAnonymous ?? true);
        _userDataProvider.Save();
        OnAuthenticate?.Invoke(IsAuthenticate);
    }
}
