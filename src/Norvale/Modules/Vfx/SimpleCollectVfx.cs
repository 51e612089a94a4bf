using System.Numerics;
using Kiln;
using Norvale.Data;

namespace Norvale.Modules;

/// <summary>Any picture that swells, and then flies to where it belongs.</summary>
public class SimpleCollectVfx : BaseVfx
{
    private const float ItemMaxAngleOffset = 30, ItemSpeed = 2.2f, Swollen = 1.3f, SwellTime = 0.5f, SettleTime = 0.3f, Shrunk = 0.3f;

    private readonly Picture _itemView = new();

    public SimpleCollectVfx() => Add(_itemView);

    public override object GetKey() => GetType();

    public override void ReleasePoolItem() => _itemView.Scale = Vector2.One;

    /// <param name="start">In the world.</param>
    /// <param name="end">In the world.</param>
    /// <param name="shrinks">It grows small on its way.</param>
    public Sequence Show(Art item, Vector2 start, Vector2 end, bool shrinks)
    {
        (_itemView.Art, WorldPosition) = (item, start);
        Sequence show = new Sequence()
            .Then(_itemView.ScaleTo(Swollen, SwellTime))
            .Then(_itemView.ScaleTo(1, SettleTime))
            .Then(Fly(start, end));
        return shrinks ? show.With(_itemView.ScaleTo(Shrunk, FlightTime(start, end))) : show;
    }

    protected Tween Fly(Vector2 start, Vector2 end) => this.FlyAlong(FlightPath.Bend(start, end, ItemMaxAngleOffset), FlightTime(start, end), Ease.InQuad);

    protected void SetItem(Art item) => _itemView.Art = item;

    private static float FlightTime(Vector2 start, Vector2 end) => Vector2.Distance(start, end) / ItemSpeed;
}

/// <summary>A coin, a hint or a mile that sets out at once.</summary>
public sealed class CollectItemsVfx : SimpleCollectVfx
{
    public Tween Show(PlayerItem item, Vector2 start, Vector2 end)
    {
        SetItem(GameSettingsService.Get.PlayerItemsMap[item].Icon);
        WorldPosition = start;
        return Fly(start, end);
    }
}
