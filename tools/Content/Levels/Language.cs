namespace Norvale.Content.Levels;

/// <summary>What the level maker knows of a language.</summary>
/// <param name="Code">The name of its folders.</param>
/// <param name="FirstKeys">
/// The first levels. Each asks for every word that its letters spell: nobody has heard of bonus words yet.
/// </param>
public sealed record Language(string Code, params string[] FirstKeys)
{
    /// <summary>Those that have a level pack.</summary>
    public static IReadOnlyList<Language> All { get; } =
    [
        new("en", "cat", "ten", "bus", "art", "own"),
        new("de", "eis", "rot", "tal", "art", "hals") { SkipsSmallWheels = true },
        new("fr", "sac", "sel", "mai", "art", "voir"),
        new("es", "sol", "dia", "ave", "azul", "rojo"),
        new("it", "via", "luna", "pace", "buco", "orso"),
        new("pt-pt", "pai", "ovo", "copo", "azul", "cafe"),
        new("pt-br", "pai", "ovo", "copo", "azul", "cafe"),
        new("ru", "куб", "ключ", "соль", "клен", "бокс") { SkipsSmallWheels = true },
    ];

    /// <summary>Where four letters seldom spell enough words, five are usual soon.</summary>
    public bool SkipsSmallWheels { get; init; }

    /// <param name="lists">The folder of all word lists.</param>
    /// <param name="pack">The folder of the language's pack.</param>
    public Lexicon ReadWords(string lists, string pack)
    {
        string folder = Path.Combine(lists, Code);
        return Code == "en" ? new EnglishLexicon(folder) : new ListedLexicon(folder, Path.Combine(pack, PackFile.Dictionary));
    }
}
