using Ads.Enums;
using Kiln;

namespace Helpers;

/// <summary>Fetches the next ad after a wait that doubles with each attempt since there was one.</summary>
/// <param name="listener">Runs the waits.</param>
/// <param name="preloadFunc">Fetches an ad.</param>
/// <param name="onReady">Told how many seconds it took.</param>
/// <param name="baseTime">Seconds.</param>
/// <param name="maxPow">The attempt after which the wait grows no further.</param>
public sealed class PreloadHandler(Node listener, Action preloadFunc, Action<float>? onReady, int baseTime, int maxPow)
{
    private int _retryAttemptTime;

    /// <returns>The state that follows.</returns>
    public AdStates Call(AdStates state)
    {
        if (state == AdStates.Ready)
        {
            onReady?.Invoke(MathF.Pow(baseTime, _retryAttemptTime));
            _retryAttemptTime = 0;
            return state;
        }
        _retryAttemptTime++;
        listener.Later(MathF.Pow(baseTime, Math.Min(_retryAttemptTime, maxPow)), preloadFunc);
        return AdStates.Loading;
    }
}
