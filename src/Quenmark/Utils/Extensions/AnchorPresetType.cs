namespace QuenMark.Utils;

/// <summary>Row by row from the top left.</summary>
public enum AnchorPresetType
{
    TopLeft,
    TopMiddle,
    TopRight,
    MiddleLeft,
    Middle,
    MiddleRight,
    BottomLeft,
    BottomMiddle,
    BottomRight,
}
