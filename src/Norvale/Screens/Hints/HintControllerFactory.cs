/*
 * Picks the controller class that carries out a given hint item and throws for any other item.
 * Since controllers keep a callback or a running sequence in their fields, a fresh one per call
 * keeps two uses from mixing.
 */
using Kiln;
using Norvale.Data;

namespace Norvale.Screens;

public sealed class HintControllerFactory
{
    private static readonly HostLocal<HintControllerFactory> One = new(static () => new HintControllerFactory());

    public static HintControllerFactory Instance => One.Value;

    /// <summary>A new one for each use.</summary>
    public BaseHintController GetHintController(PlayerItem playerItem, GameScreenController screenController) => playerItem switch
    {
        PlayerItem.Lamp => new LampHintController(screenController),
        PlayerItem.Finger => new FingerHintController(screenController),
        PlayerItem.Parachute => new ParachuteHintController(screenController),
        PlayerItem.Plane => new PlaneHintController(screenController),
        _ => throw new ArgumentOutOfRangeException(nameof(playerItem), playerItem, "This is no hint."),
    };
}
