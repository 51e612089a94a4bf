using System.Collections.Concurrent;
using Kiln;

namespace Norvale.Looks;

/// <summary>The surfaces of one kind of button, shared by all of that kind.</summary>
internal sealed class ButtonFaces(Tone tone, float? radius, float edgeHeight)
{
    private static readonly ConcurrentDictionary<(Tone, float?, float), ButtonFaces> Made = [];

    public Art Rest { get; } = Plates.Raised(tone, radius, edgeHeight);

    public Art Pressed { get; } = Plates.Pressed(tone, radius, edgeHeight);

    /// <summary>On its way between the two, face and edge are drawn apart.</summary>
    public Art MovingFace { get; } = Plates.Flat(tone.Pressed, radius);

    public Art MovingEdge { get; } = Plates.Flat(tone.Edge, radius, Shadows.Small);

    public static ButtonFaces For(Tone tone, float? radius, float edgeHeight) =>
        Made.GetOrAdd((tone, radius, edgeHeight), static key => new ButtonFaces(key.Item1, key.Item2, key.Item3));
}
