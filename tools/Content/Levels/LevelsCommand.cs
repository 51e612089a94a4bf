using System.Runtime.CompilerServices;

namespace Norvale.Content.Levels;

/// <summary>Makes the level packs and their dictionaries.</summary>
public static class LevelsCommand
{
    private const int Levels = 1000;

    /// <param name="options">Codes of languages; without any, all are made. With "--show" the levels are written to the console too.</param>
    public static void Run(string[] options)
    {
        string[] codes = [.. options.Where(static option => option != "--show")];
        foreach (Language language in Language.All.Where(language => codes.Length == 0 || codes.Contains(language.Code)))
        {
            string pack = Path.Combine(AssetsFolder.Path, "Levels", language.Code);
            Lexicon lexicon = language.ReadWords(Path.Combine(Folder(), "Words"), pack);
            List<Level> levels = new PackMaker(language, lexicon).Make(Levels);
            PackFile.Write(pack, levels, lexicon.All);
            Console.WriteLine($"\n{language.Code}");
            PackReport.WriteFigures(levels, Console.Out);
            if (options.Contains("--show"))
            {
                PackReport.WriteLevels(levels, Console.Out);
            }
        }
    }

    private static string Folder([CallerFilePath] string path = "") => Path.GetDirectoryName(path)!;
}
