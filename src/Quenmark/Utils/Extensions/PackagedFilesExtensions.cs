using Kiln;
using Newtonsoft.Json;

namespace QuenMark.Utils;

public static class PackagedFilesExtensions
{
    /// <summary>Reads a JSON file that the program cannot do without.</summary>
    public static T LoadJson<T>(this PackagedFiles files, string path) =>
        files.ReadText(path) is { } text && JsonConvert.DeserializeObject<T>(text) is { } value
            ? value
            : throw new FileNotFoundException($"{path} is not packaged.");
}
