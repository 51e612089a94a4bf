using Kiln;

namespace Norvale.Looks;

/// <summary>One soft shadow in three strengths.</summary>
public static class Shadows
{
    /// <summary>Chips, badges, cells.</summary>
    public static readonly Shadow Small = new(2.4f, 3.2f, Theme.Ink.Fade(0.24f));
    public static readonly Shadow Normal = new(6, 8, Theme.Ink.Fade(0.24f));

    /// <summary>Dialogs, wheels.</summary>
    public static readonly Shadow Large = new(12, 16, Theme.Ink.Fade(0.34f));
}
