namespace Norvale.Data;

/// <summary>The level that the player is at, as it was served.</summary>
public sealed class SavedLevelInfo
{
    public int LevelId { get; set; }

    /// <summary>Its JSON.</summary>
    public string LevelInfo { get; set; } = "";

    public string? LevelSource { get; set; }
}
