namespace Quenmark.BiAnalytics.Storage;

public static class ByteExtensions
{
    /// <summary>In memory, where a letter takes two bytes.</summary>
    public static int GetSizeInBytes(this string text) => text.Length * sizeof(char);
}
