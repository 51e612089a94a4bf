using Norvale.Services.Audio;

namespace Norvale.Content.Sounds.Effects;

/// <summary>A sound of the game.</summary>
/// <param name="Name">Of its files.</param>
/// <param name="Weight">How much it wants to be noticed.</param>
/// <param name="Variants">One is drawn, or asked for by its number.</param>
/// <param name="Actions">What plays it.</param>
public sealed record Effect(string Name, Weight Weight, Sketch[] Variants, params AudioActionType[] Actions)
{
    public Effect(string name, Weight weight, Sketch sketch, params AudioActionType[] actions) : this(name, weight, [sketch], actions)
    {
    }

    /// <summary>Their names, one for each variant.</summary>
    public IEnumerable<string> Files => Variants.Length == 1 ? [Name] : Variants.Select((_, i) => $"{Name}-{i + 1}");
}
