/*
 * Climbs from the program's own directory to the nearest folder that holds Norvale.slnx; this
 * happens once, and a failure reaches the first user of Path wrapped in a
 * TypeInitializationException.
 */
namespace Norvale.Content;

/// <summary>The assets of the checkout that this program was built from.</summary>
public static class AssetsFolder
{
    public static string Path { get; } = Find(new DirectoryInfo(AppContext.BaseDirectory));

    private static string Find(DirectoryInfo? folder)
    {
        while (folder is not null && !File.Exists(System.IO.Path.Combine(folder.FullName, "Norvale.slnx")))
        {
            folder = folder.Parent;
        }
        return folder is null
            ? throw new DirectoryNotFoundException("This program does not lie inside a checkout.")
            : System.IO.Path.Combine(folder.FullName, "assets");
    }
}
