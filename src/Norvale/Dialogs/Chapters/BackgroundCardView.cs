using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Dialogs.BackgroundCard;

/// <summary>The postcard of the next stage.</summary>
public sealed class BackgroundCardView : StagePrint
{
    private const float Width = 360, GrowTime = 1, MoveTime = 0.8f, FadeTime = 0.2f;

    public BackgroundCardView() : base(Width) => (Active, FadesAsOne) = (false, true);

    /// <summary>There is a picture to show.</summary>
    public bool IsCardInActiveState { get; private set; }

    public void SetImage(Art picture) => (Photo.Art, IsCardInActiveState) = (picture, true);

    public void SetNotLoadedBackgroundState() => (IsCardInActiveState, Active) = (false, false);

    /// <summary>From the end of a bar until it covers the screen and dissolves.</summary>
    public Tween GrowFrom(Node bar)
    {
        Vector2 begin = bar.ToWorld(new Vector2(bar.Bounds.Max.X, bar.Bounds.Center.Y));
        float full = 1.1f * MathF.Max(Host.Current.Stage.Size.X / Size.X, Host.Current.Stage.Size.Y / Size.Y);
        Prepare(1, 2); // while the bar still fills
        Photo.Art?.PrepareSoon(Host.Current.Stage.Size, 1); // the screen behind the dialog will soon show it
        NewChapterBackgroundDialog.Frame.PrepareSoon(Host.Current.Stage.Size, 1);
        return new Sequence()
            .Then(() => (Active, Alpha, Scale, WorldPosition) = (true, 1, Vector2.Zero, begin))
            .Then(this.ScaleTo(full, GrowTime, Ease.InOutSine))
            .With(this.FlyTo(Vector2.Zero, MoveTime))
            .Then(this.FadeTo(0, FadeTime))
            .Then(() => Active = false);
    }
}
