namespace Norvale.Content.Sounds;

/// <summary>The names of notes: "D4", "F#5".</summary>
public static class Pitch
{
    private static readonly int[] Steps = [9, 11, 0, 2, 4, 5, 7]; // from A to G

    /// <summary>The half tones above C.</summary>
    public static int Class(string name) => Steps[name[0] - 'A'] + (name.Contains('#') ? 1 : 0) - (name.Contains('b') ? 1 : 0);

    public static int Of(string name) => 12 * (name[^1] - '0' + 1) + Class(name);
}
