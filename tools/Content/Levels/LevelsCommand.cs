using System.Runtime.CompilerServices;

namespace Norvale.Content.Levels;

/// <summary>Makes the level packs and their dictionaries.</summary>
public static class LevelsCommand
{
    private const int Levels = 1000;

    /// <param name="options">
    /// Codes of languages; without any, all are made. Levels that are still good stay as they are, unless "--new" is said.
    /// "--show" writes the levels to the console too, "--figures" only counts and changes nothing.
    /// </param>
    public static void Run(string[] options)
    {
        string[] codes = [.. options.Where(static option => !option.StartsWith('-'))];
        Dictionary<string, PackFigures> figures = [];
        foreach (Language language in Language.All.Where(language => codes.Length == 0 || codes.Contains(language.Code)))
        {
            string pack = Path.Combine(AssetsFolder.Path, "Levels", language.Code);
            Lexicon lexicon = language.ReadWords(Path.Combine(Folder(), "Words"), pack);
            IReadOnlyList<Crossword> crosswords = PackFile.Read(pack);
            if (!options.Contains("--figures"))
            {
                PackMaker maker = new(language, lexicon);
                maker.Keep(options.Contains("--new") ? [] : crosswords);
                IReadOnlyList<Level> levels = maker.Make(Levels);
                Level[] changed = [.. levels.Where(level => !crosswords.Contains(level.Crossword))];
                crosswords = [.. levels.Select(static level => level.Crossword)];
                PackFile.Write(pack, crosswords, lexicon.All);
                Console.WriteLine($"{language.Code}: {Levels - changed.Length} levels are as before, {changed.Length} are new.");
                if (options.Contains("--show"))
                {
                    PackReport.WriteLevels(levels, Console.Out);
                }
                else if (changed.Length < Levels)
                {
                    PackReport.WriteWords(changed, Console.Out);
                }
            }
            figures.Add(language.Code, new PackFigures(lexicon, crosswords));
        }
        PackReport.WriteFigures(figures, Console.Out);
    }

    private static string Folder([CallerFilePath] string path = "") => Path.GetDirectoryName(path)!;
}
