using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Dialogs.BackgroundCard;

/// <summary>The postcard of the next stage.</summary>
public sealed class BackgroundCardView : StagePrint
{
    private const float Width = 360, GrowTime = 1, MoveTime = 0.8f, FadeTime = 0.2f;

    private static readonly Tweenable<BackgroundCardView, float> Grown =
        Tweenable.Of<BackgroundCardView>(static card => card._grown, static (card, part) => card._grown = part);

    private static readonly Tweenable<BackgroundCardView, float> Moved =
        Tweenable.Of<BackgroundCardView>(static card => card._moved, static (card, part) => card._moved = part);

    private readonly Vector2 _cardSize;
    private Vector2 _begin;

    /// <summary>From 0 to 1.</summary>
    private float _grown, _moved;

    public BackgroundCardView() : base(Width) => (_cardSize, Active, FadesAsOne) = (Size, false, true);

    /// <summary>There is a picture to show.</summary>
    public bool IsCardInActiveState { get; private set; }

    public void SetImage(Art picture) => (Photo.Art, IsCardInActiveState) = (picture, true);

    public void SetNotLoadedBackgroundState() => (IsCardInActiveState, Active) = (false, false);

    /// <summary>From the end of a bar until it covers the screen and dissolves.</summary>
    public Tween GrowFrom(Node bar)
    {
        _begin = bar.ToWorld(new Vector2(bar.Bounds.Max.X, bar.Bounds.Center.Y));
        Vector2 window = Host.Current.Stage.Size;
        Size = _cardSize; // it may have grown before
        Prepare(1, 2); // while the bar still fills
        Photo.Art?.PrepareSoon(window, 1); // the screen behind the dialog will soon show it
        NewChapterBackgroundDialog.Frame.PrepareSoon(window, 1);
        return new Sequence()
            .Then(() => (Active, Alpha, Scale, _grown, _moved) = (true, 1, Vector2.Zero, 0, 0))
            .Then(this.TweenTo(Grown, 1, GrowTime, Ease.InOutSine))
            .With(this.TweenTo(Moved, 1, MoveTime))
            .Then(this.FadeTo(0, FadeTime))
            .Then(() => Active = false);
    }

    /// <summary>The window may change meanwhile.</summary>
    protected override void OnLateFrame(float seconds)
    {
        Vector2 window = Host.Current.Stage.Size, place = Vector2.Zero, size = _cardSize;
        float full = 1.1f * MathF.Max(window.X / size.X, window.Y / size.Y);
        Photo.Fit = PictureFit.Cover;
        if (window.X > Host.CanvasWidth)
        {
            // It widens until the photo lies exactly on the scenery that comes after it.
            (full, size, place) = (1, window + Size - Photo.Size, -Photo.Parent!.Position / UnitsPerWorld);
            Photo.Fit = PictureFit.Stretch;
        }
        Size = Vector2.Lerp(_cardSize, size, _grown);
        Scale = new Vector2(full * _grown);
        WorldPosition = Vector2.Lerp(_begin, place, _moved);
    }
}
