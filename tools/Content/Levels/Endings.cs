namespace Norvale.Content.Levels;

/// <summary>Tells words apart that are another word with an ending.</summary>
public static class Endings
{
    /// <summary>They only look so.</summary>
    private static readonly HashSet<string> Whole =
    [
        "being", "contest", "crooked", "digest", "evening", "feed", "forest", "herring", "honest",
        "modest", "morning", "rugged", "seed", "thing", "wedding", "weed", "wicked",
    ];

    private static readonly string[] VerbEndings = ["ed", "ing", "est"], AllEndings = [.. VerbEndings, "er", "en", "ly", "y"];

    /// <summary>Cats, boxes, flies, and runs too.</summary>
    public static bool IsPlural(string word, ISet<string> words) =>
        word.EndsWith('s') && !word.EndsWith("ss", StringComparison.Ordinal) && StemsBeforeS(word).Any(words.Contains);

    /// <summary>Played, playing, biggest.</summary>
    public static bool IsInflected(string word, ISet<string> words) =>
        !Whole.Contains(word) && VerbEndings.Any(ending =>
            word.EndsWith(ending, StringComparison.Ordinal) && Stems(word[..^ending.Length]).Any(words.Contains));

    /// <summary>The word, and what it may be made of: baker has bake, and so has baked.</summary>
    public static IEnumerable<string> StemsOf(string word, ISet<string> words) =>
        AllEndings
            .Where(ending => word.EndsWith(ending, StringComparison.Ordinal))
            .SelectMany(ending => Stems(word[..^ending.Length]))
            .Where(stem => stem.Length > 2 && words.Contains(stem))
            .Prepend(word);

    private static IEnumerable<string> StemsBeforeS(string word)
    {
        yield return word[..^1];
        if (word.EndsWith("es", StringComparison.Ordinal))
        {
            yield return word[..^2];
        }
        if (word.EndsWith("ies", StringComparison.Ordinal))
        {
            yield return word[..^3] + "y";
        }
    }

    /// <summary>Play(ed), bak(ed), stop(ped), tr(ied).</summary>
    private static IEnumerable<string> Stems(string start)
    {
        yield return start;
        yield return start + "e";
        if (start.Length > 2 && start[^1] == start[^2])
        {
            yield return start[..^1];
        }
        if (start.EndsWith('i'))
        {
            yield return start[..^1] + "y";
        }
    }
}
