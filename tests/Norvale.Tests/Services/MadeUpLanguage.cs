/*
 * Builds a temporary folder that looks like the game's assets but has made-up texts for one
 * language. Only the Localization files are written anew, while levels and other folders are links
 * to the real ones. Files opens the folder for a host, and Dispose removes it.
 */
using Kiln;
using Newtonsoft.Json;
using Norvale.Services.Localization;

namespace Norvale.Tests;

/// <summary>The packaged files with a "German" that is English: the same levels, and the same texts, each with a mark.</summary>
internal sealed class MadeUpLanguage : IDisposable
{
    public const string Code = "de", Mark = "·";

    private readonly string _folder = Directory.CreateTempSubdirectory("language-").FullName;

    public MadeUpLanguage()
    {
        string assets = Path.Combine(AppContext.BaseDirectory, "assets");
        string texts = Directory.CreateDirectory(Path.Combine(_folder, "Localization")).FullName;
        string levels = Directory.CreateDirectory(Path.Combine(_folder, "Levels")).FullName;
        Array.ForEach(["en", Code], code => Directory.CreateSymbolicLink(Path.Combine(levels, code), Path.Combine(assets, "Levels", "en")));
        // Localization and Levels exist by now and are skipped, so this has to come after they are
        // created.
        foreach (string folder in Directory.GetDirectories(assets).Where(folder => !Directory.Exists(Path.Combine(_folder, Path.GetFileName(folder)))))
        {
            Directory.CreateSymbolicLink(Path.Combine(_folder, Path.GetFileName(folder)), folder);
        }
        Dictionary<string, string> english = new PackagedTexts("en").Written;
        File.WriteAllText(Path.Combine(texts, "en.json"), JsonConvert.SerializeObject(english));
        File.WriteAllText(Path.Combine(texts, $"{Code}.json"), JsonConvert.SerializeObject(
            english.ToDictionary(static text => text.Key, static text => MarkText(text.Key, text.Value))));
    }

    public PackagedFiles Files => new(_folder);

    /// <summary>
    /// Deleting removes the links themselves and leaves the real assets they point to.
    /// </summary>
    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// Lists split at semicolons get a mark for each phrase, so "Good;Great" becomes "·Good;·Great"
    /// and each phrase can be recognised when shown alone.
    /// </summary>
    private static string MarkText(string key, string text) => key switch
    {
        LocalizationKeys._CasesSelectionPatternKey or "Dictionary.Address" => text,
        Numbers.ExampleKey => $"1{Mark}234{Mark}56 $",
        LocalizationKeys.DialogFinalDelightPhrasesKey or "GameScreen.Praise" => Mark + text.Replace(";", ";" + Mark),
        _ => Mark + text,
    };
}
