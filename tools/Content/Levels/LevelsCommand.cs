using System.Runtime.CompilerServices;

namespace Norvale.Content.Levels;

/// <summary>Makes the English level pack and its dictionary.</summary>
public static class LevelsCommand
{
    private const int Levels = 1000;

    /// <param name="options">With "--show" all levels are written to the console too.</param>
    public static void Run(string[] options)
    {
        Lexicon lexicon = new(Path.Combine(Folder(), "Words"));
        List<Level> levels = new PackMaker(lexicon).Make(Levels);
        PackFile.Write(Path.Combine(Folder(), "../../../assets/Levels/en"), levels, lexicon.All);
        PackReport.WriteFigures(levels, Console.Out);
        if (options.Contains("--show"))
        {
            PackReport.WriteLevels(levels, Console.Out);
        }
    }

    /// <summary>Where these sources lie: the tool writes into the checkout that it was built from.</summary>
    private static string Folder([CallerFilePath] string path = "") => Path.GetDirectoryName(path)!;
}
