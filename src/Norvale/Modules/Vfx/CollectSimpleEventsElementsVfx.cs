/*
 * Flies a sprite that shows the current event's progress icon; the constructor only sets the frame
 * the art must fit inside, and FindIcon supplies the art.
 */
using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;

namespace Norvale.Modules;

/// <summary>A point for the event on its way to the event's button.</summary>
public sealed class CollectSimpleEventsElementsVfx : CollectItemsVfxSpriteGeneric<SimpleEventsAnimationItemType>
{
    private const float IconSize = 64;

    public CollectSimpleEventsElementsVfx() : base(VfxType.CollectSimpleEventsProgressElements) =>
        (ItemView.Size, ItemView.Fit) = (new Vector2(IconSize), PictureFit.Inside);

    /// <summary>
    /// The item makes no difference to the result. Null comes back when no event is current.
    /// </summary>
    protected override Art? FindIcon(SimpleEventsAnimationItemType item) =>
        GameLogic.Instance.SimpleEvents.Info.CurrentEventInfo?.ProgressElementIcon.Value;
}
