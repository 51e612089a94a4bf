namespace Norvale.Screens;

/// <summary>The most words found in a row on one level.</summary>
public sealed class ComboInfo
{
    public int LevelId { get; set; }

    public int MaxComboCount { get; set; }
}
