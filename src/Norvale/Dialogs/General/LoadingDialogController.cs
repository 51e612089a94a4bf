/*
 * Moves two banks of clouds in from the sides to hide a change of screen, and out again
 * afterwards. The constructor gives the animator three uses of Move: out at once, in, and out. The
 * show callback tells the caller that the screen is covered. _sequenceShowAnimation is set only
 * when one sequence both covers and uncovers; the close then waits for it instead of playing its
 * own way out.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

/// <summary>Clouds that close over one screen and open over the next.</summary>
public sealed class LoadingDialogController : BaseDialogController
{
    private const float MoveSeconds = 0.3f;

    /// <summary>A close shorter than this is no animation: the opening one then covers and uncovers.</summary>
    private const float ShortestClose = 0.1f;

    private readonly Picture _left = new()
    {
        Anchor = new Anchor(Vector2.Zero, new Vector2(0.5f, 1)),
        Pivot = Vector2.Zero,
        Size = new Vector2(CloudBankArt.Overhang, 0),
    };

    private readonly Picture _right = new()
    {
        Anchor = new Anchor(new Vector2(0.5f, 0), Vector2.One),
        Pivot = Vector2.UnitX,
        Size = new Vector2(CloudBankArt.Overhang, 0),
    };

    private readonly SimpleDialogAnimator _animator;
    private Sequence? _sequenceShowAnimation;

    public LoadingDialogController()
    {
        Add(new TouchArea { Anchor = Anchor.Fill }, _left, _right);
        _animator = Add(new SimpleDialogAnimator
        {
            InitialState = () => Move(isClosed: false, 0),
            OpenAnimation = () => Move(isClosed: true, MoveSeconds),
            CloseAnimation = () => Move(isClosed: false, MoveSeconds),
        });
    }

    public AudioActionType AnimationSound { get; init; } = AudioActionType.LoadingDialogCloudsTransition;

    public override bool HidesScreen => false;

    public override object GetKey() => DialogType.Loading;

    public override bool IsCancelable() => false;

    public override void InitializePoolItem()
    {
        base.InitializePoolItem();
        (_left.Art, _right.Art) = GlobalChapterBackgroundView.Instance.Clouds;
        _animator.InitState();
    }

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        // The object is reused, and a sequence from an earlier use would otherwise be taken for
        // the current close.
        _sequenceShowAnimation = null;
    }

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        // Built only to measure how long a close lasts, then killed so that it moves nothing.
        Sequence close = _animator.CloseAnimation();
        float closeSeconds = close.FullDuration;
        close.Kill();
        Sequence open = _animator.AnimateDialogOpen().WhenStarted(() => AudioController.Instance.PlayAudioAction(AnimationSound));
        if (closeSeconds >= ShortestClose)
        {
            return open.WhenCompleted(onShowComplete);
        }
        // The opening covers and uncovers here, so halfway through it the screen counts as
        // covered: after 0.3 of 0.6 seconds, for example.
        float covered = open.Duration / 2;
        return _sequenceShowAnimation = new Sequence().Then(open).At(covered, onShowComplete);
    }

    /// <summary>
    /// With a shared sequence the way out is part of what already plays, so the callback just waits
    /// for its end.
    /// </summary>
    protected override Tween PlayCloseDialogAnimation(Action onCloseComplete) =>
        (_sequenceShowAnimation ?? _animator.AnimateDialogClose()).WhenCompleted(onCloseComplete);

    /// <summary>
    /// The width is read at each call, so a resized window is respected. On a stage 1000 wide, a
    /// bank is 500 plus the overhang and moves 508 plus the overhang, which puts it 8 past the
    /// edge.
    /// </summary>
    private Sequence Move(bool isClosed, float seconds)
    {
        Ease ease = isClosed ? Ease.OutQuad : Ease.InQuad;
        // Each bank covers its half of the screen and reaches over the middle; away means out of the window.
        float away = isClosed ? 0 : Host.Current.Stage.Size.X / 2 + CloudBankArt.Overhang + 8;
        return new Sequence()
            .With(_left.MoveTo(new Vector2(-away, 0), seconds, ease))
            .With(_right.MoveTo(new Vector2(away, 0), seconds, ease));
    }
}
