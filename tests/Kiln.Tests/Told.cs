namespace Kiln.Tests;

internal static class Told
{
    /// <summary>Everything so far in one line, and an empty list.</summary>
    public static string Take(this List<string> told)
    {
        string all = string.Join(", ", told);
        told.Clear();
        return all;
    }
}
