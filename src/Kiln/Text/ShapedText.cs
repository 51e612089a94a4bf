namespace Kiln;

/// <summary>Glyphs in their order, with how far each leads on and how far it stands off its place.</summary>
internal readonly record struct ShapedText(ushort[] Glyphs, float[] Advances, float[] Offsets)
{
    public float Width => Advances.Sum();
}
