using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Dialogs.BackgroundCard;

/// <summary>The postcard of the next stage.</summary>
public sealed class BackgroundCardView : StagePrint
{
    private const float Width = 360, GrowTime = 1, MoveTime = 0.8f, FadeTime = 0.2f;

    private readonly Vector2 _cardSize;

    public BackgroundCardView() : base(Width) => (_cardSize, Active, FadesAsOne) = (Size, false, true);

    /// <summary>There is a picture to show.</summary>
    public bool IsCardInActiveState { get; private set; }

    public void SetImage(Art picture) => (Photo.Art, IsCardInActiveState) = (picture, true);

    public void SetNotLoadedBackgroundState() => (IsCardInActiveState, Active) = (false, false);

    /// <summary>From the end of a bar until it covers the screen and dissolves.</summary>
    public Tween GrowFrom(Node bar)
    {
        Vector2 begin = bar.ToWorld(new Vector2(bar.Bounds.Max.X, bar.Bounds.Center.Y));
        Size = _cardSize; // it may have grown before
        Vector2 window = Host.Current.Stage.Size, place = Vector2.Zero, size = Size;
        float full = 1.1f * MathF.Max(window.X / size.X, window.Y / size.Y);
        Photo.Fit = PictureFit.Cover;
        if (window.X > Host.CanvasWidth)
        {
            // It widens until the photo lies exactly on the scenery that comes after it.
            (full, size, place) = (1, window + Size - Photo.Size, -Photo.Parent!.Position / UnitsPerWorld);
            Photo.Fit = PictureFit.Stretch;
        }
        Prepare(1, 2); // while the bar still fills
        Photo.Art?.PrepareSoon(window, 1); // the screen behind the dialog will soon show it
        NewChapterBackgroundDialog.Frame.PrepareSoon(window, 1);
        return new Sequence()
            .Then(() => (Active, Alpha, Scale, WorldPosition) = (true, 1, Vector2.Zero, begin))
            .Then(this.ScaleTo(full, GrowTime, Ease.InOutSine))
            .With(this.SizeTo(size, GrowTime, Ease.InOutSine))
            .With(this.FlyTo(place, MoveTime))
            .Then(this.FadeTo(0, FadeTime))
            .Then(() => Active = false);
    }
}
