namespace QuenMark.Firebase.Auth;

/// <summary>The account of the last run, known before the cloud answers. Member names are stored.</summary>
public sealed class UserData
{
    /// <summary>Empty when nobody is signed in.</summary>
    public string FirebaseUserId = "";

    /// <summary>As the sign-in service knows the person.</summary>
    public string ProviderUserId = "";

    public bool IsAnonymous = true;

    internal bool IsAuthenticate => !string.IsNullOrEmpty(FirebaseUserId);

    public override string ToString() =>
        $"FirebaseUserid = {FirebaseUserId}\nProviderUserId = {ProviderUserId}\nIsAnonymous = {IsAnonymous}\nIsAuthenticate = {IsAuthenticate}";
}
