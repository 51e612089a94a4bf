using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Screens;

/// <summary>A setting that slides out of the button that holds it, and back.</summary>
public sealed class GameSettingButton : PushButton
{
    private const float MoveTime = 0.3f;

    public GameSettingButton(string icon) : base(Tone.Paper, new Vector2(72), Theme.SmallRadius, 6) => Icon = new Picture(Assets.Icon(icon, 44));

    /// <summary>Where it stands when it is out.</summary>
    public required Node AnchorPosition { get; init; }

    /// <summary>Strikes it through while the setting is off.</summary>
    public Picture? OffImage { get; init; }

    public void SetOffImageVisibility(bool visible) => OffImage?.Active = visible;

    /// <param name="parent">Where it comes from.</param>
    public Tween ShowButtonAnimation(Node? parent = null)
    {
        Tween.CompleteAll(this);
        Active = true;
        (WorldPosition, Scale, Alpha) = ((parent ?? Parent!).WorldPosition, Vector2.Zero, 0);
        return MoveOut(AnchorPosition, 1);
    }

    public Tween HideButtonAnimation(Node? parent = null)
    {
        Tween.CompleteAll(this);
        return MoveOut(parent ?? Parent!, 0).WhenCompleted(() => Active = false);
    }

    private Sequence MoveOut(Node to, float shown)
    {
        Sequence move = new() { Id = this };
        return move
            .Then(this.MoveTo(Parent!.ToLocal(to.WorldPosition), MoveTime))
            .With(this.ScaleTo(shown, MoveTime))
            .With(this.FadeTo(shown, MoveTime));
    }
}
