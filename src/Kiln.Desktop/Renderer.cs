namespace Kiln.Desktop;

/// <summary>Who draws the window's picture.</summary>
public enum Renderer
{
    /// <summary>The graphics card where there is one, else the processor.</summary>
    Automatic,
    Processor,

    /// <summary>OpenGL, even where the processor only plays it.</summary>
    OpenGl,
}
