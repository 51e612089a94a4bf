using Kiln;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>Paints something in the colors that the configuration gives.</summary>
/// <param name="material">Makes the art from its colors.</param>
public sealed class GradientMapper(Func<Gradient, Art> material)
{
    /// <summary>Null until colors have come.</summary>
    public Art? Art { get; private set; }

    public void SetupGradientTexture(IReadOnlyList<GradientItem>? items)
    {
        if (items is { Count: > 0 })
        {
            Art = material(new Gradient([.. items.Select(static item => (item.Fraction, item.Color.ToColor()))]));
        }
    }
}
