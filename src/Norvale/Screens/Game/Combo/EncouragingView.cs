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
    private readonly EncouragingWordAnimation _encouragingWordAnimation;

    public EncouragingView()
    {
        Add(_praise);
        _encouragingWordAnimation = _praise.Add(new EncouragingWordAnimation());
    }

    private static ComboSettings Settings => GameSettings.Instance.ComboSettings;

    /// <param name="lastWord">The crossword is full.</param>
    public void Show(bool lastWord)
    {
        Random random = Host.Current.Random;
        IReadOnlyList<string> words = FindWords();
        string text = words[random.Next(words.Count)];
        if (lastWord || Settings.ColorInfos.Count == 0)
        {
            _praise.Show(text, Praise.SetCount - 1);
        }
        else
        {
            EncouragingColorInfo colors = Settings.ColorInfos[random.Next(Settings.ColorInfos.Count)];
            _gradientMapper.SetupGradientTexture(colors.BackgroundColorMap);
            _praise.Show(text, _gradientMapper.Art!, (colors.TextOutlineColor ?? "#1F2A44").ToColor(), hasStars: false);
        }
        _encouragingWordAnimation.PlayShowAnimation();
    }

    public void Hide() => _encouragingWordAnimation.HideAnimation();

    private static IReadOnlyList<string> FindWords() =>
        Settings.Words.ForLanguage(PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName) is { Count: > 0 } words
            ? words
            : Localization.Instance.Controller.Get("GameScreen.Praise").Split(';');
}
