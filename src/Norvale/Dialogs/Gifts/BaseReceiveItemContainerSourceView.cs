using System.Numerics;
using Kiln;

namespace Norvale.Dialogs;

/// <summary>The container that flies in with the items.</summary>
public abstract class BaseReceiveItemContainerSourceView : Picture
{
    public event Action? IntroAnimationComplete;

    public event Action? OpenAnimationComplete;

    /// <summary>Closed again, as if nobody had seen it yet.</summary>
    public abstract void InitializeView();

    /// <param name="position">Where it comes from, in the world.</param>
    /// <param name="scale">Its size there.</param>
    public abstract void PlayIntroAnimation(Vector2 position, Vector2 scale);

    public abstract void PlayOpenAnimation();

    protected virtual void OnIntroAnimationComplete() => IntroAnimationComplete?.Invoke();

    protected virtual void OnOpenAnimationComplete() => OpenAnimationComplete?.Invoke();
}
