using QuenMark.Firebase.Services;

namespace QuenMark.Firebase.Auth;

/// <summary>For a sign-in service that answers only when it is asked in every frame. No desktop has one.</summary>
public sealed class AppleLoginManager : KilnSingleton<AppleLoginManager>
{
    private Action? _provider;

    /// <param name="provider">Lets the service run the callbacks that wait.</param>
    public void Bind(Action provider) => _provider = provider;

    protected override void OnFrame(float seconds) => _provider?.Invoke();
}
