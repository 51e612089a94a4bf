using Kiln;

namespace Norvale.Content.Schemas;

/// <summary>Writes the schema of every settings class and every component.</summary>
public static class SchemasCommand
{
    public static void Run()
    {
        foreach ((string path, string text) in PackagedSchemas.Make())
        {
            WholeFile.Write(Path.Combine(AssetsFolder.Path, $"{path}.json"), text);
        }
    }
}
