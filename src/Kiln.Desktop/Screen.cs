using System.Numerics;
using SkiaSharp;

namespace Kiln.Desktop;

/// <summary>Where the window's picture is drawn.</summary>
internal abstract class Screen : IDisposable
{
    /// <summary>For the log.</summary>
    public abstract string Name { get; }

    /// <summary>A canvas of the window's present size, valid until the next call.</summary>
    public abstract SKCanvas Begin(Vector2 pixels);

    public abstract void Present();

    public abstract void Dispose();
}
