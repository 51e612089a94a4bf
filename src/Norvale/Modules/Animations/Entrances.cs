using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

public static class Entrances
{
    /// <summary>How what lies behind a dialog comes in.</summary>
    public static T FadingIn<T>(this T cover) where T : Node
    {
        cover.Traits.Add(new SimpleFadeDialogElementAnimation { AnimationDurationScaler = Theme.ScrimTime });
        return cover;
    }

    /// <summary>How a long-awaited button comes in: it grows from nothing to a little more than its size, and settles.</summary>
    public static Sequence BounceIn(this Node button)
    {
        (button.Alpha, button.Scale) = (0, Vector2.Zero);
        return new Sequence()
            .Then(button.FadeTo(1, 0.6f))
            .With(new Sequence().Then(button.ScaleTo(1.15f, 0.4f, Ease.OutCubic)).Then(button.ScaleTo(1, 0.2f, Ease.OutQuad)));
    }
}
