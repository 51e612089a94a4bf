/*
 * Holds four margins and converts them between units. Values pass through SafeAreaException on
 * each assignment, those of ChangeRatio included.
 */
namespace QuenMark.Utils;

public abstract class BaseScreenHelper : IScreenHelper
{
    private float _ratioX = 1;
    private float _ratioY = 1;

    public float OffsetTop
    {
        get;
        protected set => field = SafeAreaException.CheckTopOffset(value);
    }

    public float OffsetBottom
    {
        get;
        protected set => field = SafeAreaException.CheckBottomOffset(value);
    }

    public float OffsetLeft
    {
        get;
        protected set => field = SafeAreaException.CheckLeftOffset(value);
    }

    public float OffsetRight
    {
        get;
        protected set => field = SafeAreaException.CheckRightOffset(value);
    }

    /// <summary>
    /// Divides the old ratio out first, so calls do not pile up: 30 at ratio 0.5 becomes 30 / 0.5 *
    /// 0.25 = 15 at 0.25. A ratio of 0 would spoil the next division.
    /// </summary>
    public void ChangeRatio(float ratioX, float ratioY)
    {
        (OffsetTop, OffsetBottom) = (OffsetTop / _ratioY * ratioY, OffsetBottom / _ratioY * ratioY);
        (OffsetLeft, OffsetRight) = (OffsetLeft / _ratioX * ratioX, OffsetRight / _ratioX * ratioX);
        (_ratioX, _ratioY) = (ratioX, ratioY);
    }
}
