using Kiln;

namespace QuenMark.Utils;

/// <summary>For code outside of nodes: the game goes to the background (true) or comes back.</summary>
public sealed class SystemListener : BaseMonoSystem<SystemListener>
{
    public event Action<bool>? ApplicationPause;

    protected override void OnCreated() => Host.Current.PauseChanged += OnPauseChanged;

    protected override void OnDestroyed() => Host.Current.PauseChanged -= OnPauseChanged;

    private void OnPauseChanged(bool isPaused)
    {
        if (!IsNull && !ApplicationHelper.IsQuitting)
        {
            ApplicationPause?.Invoke(isPaused);
        }
    }
}
