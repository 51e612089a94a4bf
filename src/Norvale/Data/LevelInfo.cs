namespace Norvale.Data;

/// <summary>One crossword of the current language's pack with the letters of its wheel.</summary>
public sealed partial class LevelInfo
{
    public enum LevelType
    {
        /// <summary>Only looked at: nothing about it is remembered.</summary>
        None = 0,

        /// <summary>The level that the player is at.</summary>
        Default = 1,
    }
}
