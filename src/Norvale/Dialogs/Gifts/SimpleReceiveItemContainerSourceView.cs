/*
 * Shows the container as a single picture that changes from closed to open art, and reports the
 * end of each animation through the events of its base class. InitializeView comes first in each
 * showing, then the intro, then the opening.
 */
using System.Numerics;
using Kiln;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

public sealed class SimpleReceiveItemContainerSourceView : BaseReceiveItemContainerSourceView
{
    private const float FlyTime = 0.5f, LandTime = 0.3f, OpenTime = 0.3f, FlyScale = 1.3f;

    private readonly Art _closed;
    private readonly Art _open;
    /// <summary>
    /// The animation started last, kept so that InitializeView can stop one left over from an
    /// earlier showing.
    /// </summary>
    private Tween? _animation;

    public SimpleReceiveItemContainerSourceView(Art closed, Art open) => (Art, _closed, _open) = (closed, closed, open);

    public override void InitializeView()
    {
        _animation?.Kill();
        Art = _closed;
    }

    public override void PlayIntroAnimation(Vector2 position, Vector2 scale)
    {
        (WorldPosition, Scale) = (position, scale);
        // Flies for 0.5 seconds while growing to 1.3, then shrinks to 1 in 0.3 seconds, so the
        // landing is reported after 0.8 seconds.
        _animation = new Sequence()
            .Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.StarBoxEventBoxFly))
            .Then(this.MoveTo(Vector2.Zero, FlyTime))
            .With(this.ScaleTo(FlyScale, FlyTime))
            .Then(this.ScaleTo(1, LandTime, Ease.InQuart))
            .WhenCompleted(OnIntroAnimationComplete);
    }

    public override void PlayOpenAnimation() =>
        _animation = this.Pop().At(OpenTime, () => Art = _open).WhenCompleted(OnOpenAnimationComplete);
}
