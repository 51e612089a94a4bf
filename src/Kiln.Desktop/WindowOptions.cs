using System.Numerics;

namespace Kiln.Desktop;

/// <summary>How the window begins. Everything else is the player's affair.</summary>
public sealed record WindowOptions
{
    /// <summary>For the title bar and the list of running programs.</summary>
    public Art? Icon { get; init; }

    /// <summary>In the desktop's own units; null takes a portrait window that fits the screen.</summary>
    public Vector2? Size { get; init; }

    public Renderer Renderer { get; init; }

    /// <summary>Opens no sound device.</summary>
    public bool IsSilent { get; init; }
}
