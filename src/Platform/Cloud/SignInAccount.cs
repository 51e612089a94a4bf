namespace Platform.Cloud;

/// <summary>Who has signed in.</summary>
/// <param name="UserId">As the sign-in service knows the person.</param>
/// <param name="IdToken">Proves it to the cloud.</param>
public sealed record SignInAccount(string UserId, string IdToken);
