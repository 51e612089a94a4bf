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
        new("de", "eis", "rot", "tal", "art", "hals")
        {
            SkipsSmallWheels = true,
            Endings = ["- e en n er es em te", "e en er t te", "- t"],
        },
        new("fr", "sac", "sel", "mai", "art", "voir") { Endings = ["- e ee er ne", "i ie ir it"] },
        new("es", "sol", "dia", "ave", "azul", "rojo") { Endings = ["- a o e", "a o e an en ar er ir ado ido ando"] },
        new("it", "via", "luna", "pace", "buco", "orso") { Plenty = 0.96, Endings = ["- a o e i", "a o e i are ere ire ato ata"] },
        new("pt-pt", "pai", "ovo", "copo", "azul", "cafe") { Endings = ["- a o e", "a o e ou ar er ir ado ido ando"] },
        new("pt-br", "pai", "ovo", "copo", "azul", "cafe") { Endings = ["- a o e", "a o e ou ar er ir ado ido ando"] },
        new("ru", "куб", "ключ", "соль", "клен", "бокс")
        {
            SkipsSmallWheels = true,
            Plenty = 0.87,
            Endings = ["- а ка ок ик"],
        },
    ];

    /// <summary>Where four letters seldom spell enough words, five are usual soon.</summary>
    public bool SkipsSmallWheels { get; init; }

    /// <summary>How many words a crossword has, compared with other languages. Fewer are better than always the same.</summary>
    public double Plenty { get; init; } = 1;

    /// <summary>
    /// Words that differ only in these never meet in a crossword, because they are forms of one word or look so. "-" stands for none.
    /// Only endings of one group are exchanged for each other.
    /// </summary>
    public IReadOnlyList<string> Endings { get; init; } = [];

    /// <param name="lists">The folder of all word lists.</param>
    /// <param name="pack">The folder of the language's pack.</param>
    public Lexicon ReadWords(string lists, string pack)
    {
        string folder = Path.Combine(lists, Code);
        return Code == "en" ? new EnglishLexicon(folder) : new ListedLexicon(folder, Path.Combine(pack, PackFile.Dictionary), Endings);
    }
}
