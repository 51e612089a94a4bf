namespace Kiln;

/// <summary>What becomes of art whose shape is not that of its box.</summary>
public enum PictureFit
{
    /// <summary>Fills the node, and may distort the picture.</summary>
    Stretch,

    /// <summary>All of it shows; the box keeps free sides.</summary>
    Inside,

    /// <summary>It fills the whole box; what stands over is cut off.</summary>
    Cover,
}
