/*
 * Puts a word of praise above the wheel: Show picks the text, chooses its look and starts the
 * pop-up animation. Words come from the settings for the player's language, or else from the
 * localized text, split at semicolons. Those already said are remembered in _said for as long as
 * the view lives.
 */
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>"Lovely!" above the wheel.</summary>
public sealed class EncouragingView : Node
{
    private readonly GradientMapper _gradientMapper = new(static colors => new PennantArt(colors.At(0), colors.At(1)));
    private readonly Praise _praise = new();
    private readonly HashSet<string> _said = [];
    private readonly EncouragingWordAnimation _encouragingWordAnimation;

    public EncouragingView()
    {
        Add(_praise);
        // Added to the praise, not to this view, so it is the word that scales and fades.
        _encouragingWordAnimation = _praise.Add(new EncouragingWordAnimation());
    }

    private static ComboSettings Settings => GameSettings.Instance.ComboSettings;

    /// <param name="lastWord">The crossword is full.</param>
    public void Show(bool lastWord)
    {
        Random random = Host.Current.Random;
        string text = PickWord(random);
        if (lastWord || Settings.ColorInfos.Count == 0)
        {
            // The last word of the level gets the last of the built-in sets, which also serves
            // when no colours are configured.
            _praise.Show(text, Praise.SetCount - 1);
        }
        else
        {
            EncouragingColorInfo colors = Settings.ColorInfos[random.Next(Settings.ColorInfos.Count)];
            // Must run before Art is read below, as it sets up the gradient for the chosen
            // colours.
            _gradientMapper.SetupGradientTexture(colors.BackgroundColorMap);
            _praise.Show(text, _gradientMapper.Art!, (colors.TextOutlineColor is { Length: > 0 } outline ? outline : "#1F2A44").ToColor(), hasStars: false);
        }
        _encouragingWordAnimation.PlayShowAnimation();
    }

    public void Hide() => _encouragingWordAnimation.HideAnimation();

    /// <summary>None comes again before all were said.</summary>
    private string PickWord(Random random)
    {
        IReadOnlyList<string> words = FindWords();
        string[] fresh = [.. words.Except(_said)];
        // Of A, B and C with A and B said, only C is left; the call after that finds none, forgets
        // all three and draws from the full list.
        if (fresh.Length == 0)
        {
            _said.Clear();
            fresh = [.. words];
        }
        // Needs at least one word. FindWords ensures it: an empty list from the settings is passed
        // over, and Split returns at least one entry.
        string word = fresh[random.Next(fresh.Length)];
        _said.Add(word);
        return word;
    }

    private static IReadOnlyList<string> FindWords() =>
        Settings.Words.ForLanguage(PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName) is { Count: > 0 } words
            ? words
            : Localization.Instance.Controller.Get("GameScreen.Praise").Split(';');
}
