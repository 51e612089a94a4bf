namespace Kiln;

/// <summary>For file names that come from outside.</summary>
public static class SafePath
{
    /// <summary>The whole path of a name inside a folder, or null when the name would lead out of it.</summary>
    public static string? Inside(string folder, string name)
    {
        if (name.Contains('\0'))
        {
            return null;
        }
        string whole = Path.GetFullPath(Path.Combine(folder, name.Replace('\\', '/')));
        string inside = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        return whole.Length > inside.Length && whole.StartsWith(inside, StringComparison.Ordinal) ? whole : null;
    }
}
