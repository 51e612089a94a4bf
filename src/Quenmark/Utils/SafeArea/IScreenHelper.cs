namespace QuenMark.Utils;

/// <summary>What notches and round corners take from each side, in the units of the last ratio.</summary>
public interface IScreenHelper
{
    float OffsetTop { get; }

    float OffsetBottom { get; }

    float OffsetLeft { get; }

    float OffsetRight { get; }

    /// <summary>Changes the units: how many of them are one pixel.</summary>
    void ChangeRatio(float ratioX, float ratioY);
}
