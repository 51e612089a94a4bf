using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;

namespace Norvale.Modules;

/// <summary>A point for the event on its way to the event's button.</summary>
public sealed class CollectSimpleEventsElementsVfx : CollectItemsVfxGeneric<SimpleEventsAnimationItemType>
{
    private const float IconSize = 64;

    public CollectSimpleEventsElementsVfx() : base(VfxType.CollectSimpleEventsProgressElements) =>
        (ItemView.Size, ItemView.Fit) = (new Vector2(IconSize), PictureFit.Inside);

    protected override void UpdateIconView(SimpleEventsAnimationItemType item) =>
        ItemView.Art = GameLogic.Instance.SimpleEvents.Info.CurrentEventInfo?.ProgressElementIcon.Value;
}
