using System.Globalization;

namespace Kiln;

/// <summary>
/// Where a caret may stand in a line of text: before each character that a reader sees, whatever it is put together from,
/// and at the end.
/// </summary>
internal sealed class CaretPlaces
{
    private readonly int[] _indices;
    private readonly float[] _distances;

    public CaretPlaces(string text, TextStyle style)
    {
        _indices = [.. StringInfo.ParseCombiningCharacters(text), text.Length];
        _distances = new float[text.Length + 1];
        Array.Fill(_distances, -1);
        float distance = 0;
        foreach (ShapedText part in Shaper.For(style.Typeface).Shape(text, style.HasEvenDigits))
        {
            for (int i = 0; i < part.Glyphs.Length; i++)
            {
                ref float start = ref _distances[part.Starts[i]];
                start = start < 0 ? distance : start;
                distance += (part.Advances[i] + style.LetterSpacing) * style.Size;
            }
        }
        _distances[^1] = distance;
        for (int i = 1; i < _distances.Length; i++)
        {
            _distances[i] = _distances[i] < 0 ? _distances[i - 1] : _distances[i];
        }
    }

    /// <summary>From the beginning of the text.</summary>
    public float DistanceTo(int index) => _distances[index];

    public int FindNearest(float distance) => _indices.MinBy(index => MathF.Abs(DistanceTo(index) - distance));

    /// <summary>One character on, or one back.</summary>
    public int Step(int index, int direction) => _indices[Math.Clamp(Array.IndexOf(_indices, index) + direction, 0, _indices.Length - 1)];

    /// <summary>The last place up to there: nothing is cut in two.</summary>
    public int RoundDown(int index) => _indices.Last(place => place <= index);
}
