/*
 * Turns density-independent sizes into whole pixels; ScreenDpiProvider rounds to the nearest.
 */
namespace QuenMark.Utils;

public interface IScreenDpiProvider
{
    int DpToPixel(float dp);
}
