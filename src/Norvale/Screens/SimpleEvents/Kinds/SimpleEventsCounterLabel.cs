using System.Numerics;
using Kiln;
using Norvale.Modules;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>"+1" beside the picture of an event: rises from what has brought the points.</summary>
internal static class SimpleEventsCounterLabel
{
    private const float ScaleExponent = 0.55f, ScaleFactor = 0.9f, Shift = 0.08f, Delay = 0.3f;

    private static readonly CollectRewardCountersAnimationInfo Times = new(0.5f, 0, 0.4f, 1, 0.65f, 0.45f);

    /// <summary>Smaller cells have a smaller one, but not as much.</summary>
    public static float ScaleFor(CrosswordCharacterController cell) => MathF.Pow(cell.ScaleMultiplier, ScaleExponent) * ScaleFactor;

    /// <param name="parent">On which it shows.</param>
    /// <param name="position">Where it begins, in the world.</param>
    public static void Show(Art? icon, Node parent, Vector2 position, Vector2 direction, int points, float scale)
    {
        var label = (CollectRewardCountersVfx)VfxPool.Instance.GetPoolItem(typeof(CollectRewardCountersVfx), parent, autoRelease: true)!;
        (label.Scale, label.IsPlain) = (new Vector2(scale), true); // the word just found lies below it
        Sequence show = label.Show(icon!, position + new Vector2(scale * Shift, 0), direction, points, Times);
        show.Delay = Delay;
        show.Started += static () => AudioController.Instance.PlayAudioAction(AudioActionType.SimpleEventsCrosswordCounterShow);
    }
}
