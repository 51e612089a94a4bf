using System.Text.RegularExpressions;
using System.Xml.Linq;
using Newtonsoft.Json.Linq;

namespace Norvale.Content.Notices;

/// <summary>A package that goes along with the published program, in whole or in part.</summary>
/// <param name="Licence">As the package names it; empty when it only brings a text.</param>
/// <param name="Texts">The licence and other notices, where the package brings them.</param>
public sealed partial record Package(string Name, string Copyright, string Licence, IReadOnlyList<string> Texts)
{
    /// <summary>The package of the typeface says MIT, which is for the code around it. This stands in the typeface itself.</summary>
    private static readonly Package Typeface = new("Inter, the typeface", "Copyright 2020 The Inter Project Authors (https://github.com/rsms/inter)", "OFL-1.1", []);

    /// <param name="source">The folder of the projects, whose packages were restored for the system.</param>
    public static IReadOnlyList<Package> FindPublished(string source, string system)
    {
        JObject program = ReadRestored(source, "Norvale.Desktop"), game = ReadRestored(source, "Norvale");
        IEnumerable<string> libraries = ((JObject)program["targets"]![$"net10.0/{system}"]!).Properties().Where(HoldsProgram).Select(static library => library.Name);
        IEnumerable<string> downloads = new[] { program, game }.SelectMany(static one => one["project"]!["frameworks"]!["net10.0"]!["downloadDependencies"] ?? new JArray())
            .Select(static one => $"{one["name"]}/{((string)one["version"]!).Trim('[', ']').Split(',')[0]}")
            .Where(static name => !name.StartsWith("Microsoft.", StringComparison.Ordinal) || name.StartsWith("Microsoft.NETCore.App.Runtime", StringComparison.Ordinal))
            .Distinct();
        string[] folders = [.. ((JObject)program["packageFolders"]!).Properties().Select(static folder => folder.Name)];
        return [.. libraries.Concat(downloads).Select(name => Read(name, folders.Select(folder => Path.Combine(folder, name.ToLowerInvariant())).First(Directory.Exists))), Typeface];
    }

    private static JObject ReadRestored(string source, string project) => JObject.Parse(File.ReadAllText(Path.Combine(source, project, "obj", "project.assets.json")));

    private static bool HoldsProgram(JProperty library) => (string?)library.Value["type"] == "package"
        && new[] { "runtime", "native" }.Any(kind => library.Value[kind] is JObject files && files.Properties().Any(static file => !file.Name.EndsWith("_._", StringComparison.Ordinal)));

    private static Package Read(string name, string folder)
    {
        XElement about = XDocument.Load(Directory.GetFiles(folder, "*.nuspec").Single()).Root!.Elements().First();
        XElement? Find(string field) => about.Elements().FirstOrDefault(element => element.Name.LocalName == field);
        return new Package(
            name.Replace('/', ' '),
            (Find("copyright") ?? Find("authors"))?.Value ?? "",
            Find("license") is { } licence && (string?)licence.Attribute("type") == "expression" ? licence.Value : "",
            [.. Directory.GetFiles(folder).Order(StringComparer.Ordinal).Where(static file => NoticeName().IsMatch(Path.GetFileName(file))).Select(File.ReadAllText)]);
    }

    [GeneratedRegex("^(licen[cs]e|copying|notice|third-party)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex NoticeName();
}
