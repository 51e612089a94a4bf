using Kiln;

namespace QuenMark.Utils.WebFileLoader;

/// <summary>What came of asking for a picture; null if nothing did.</summary>
public sealed record WebFileInfo(Art? Texture = null)
{
    /// <summary>The same picture, ready to be shown.</summary>
    public Art? Sprite { get; init; } = Texture;

    /// <summary>Why it could not be kept for the next start.</summary>
    public string FileSaveErrorMessage { get; init; } = "";
}
