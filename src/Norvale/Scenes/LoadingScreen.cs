using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>The game's name, and a boarding pass that tells how far the loading is. Both scenes show the same one.</summary>
public sealed class LoadingScreen : TouchArea
{
    private readonly ProgressBar _progressbar = new()
    {
        Groove = Theme.Groove,
        Filling = Theme.Filling,
        Size = new Vector2(304, 32),
        Position = new Vector2(-76, -16),
    };

    private readonly Label _progressValueText = new(Theme.TitleText) { Position = new Vector2(186, 3) };
    private readonly Label _progressSystemText = new(Theme.BodyText) { Position = new Vector2(-76, 27) };
    private readonly Label _caption = new(Theme.BodyText)
    {
        Position = new Vector2(-76, 27),
        Active = false,
        Traits = { new LocalizedComponent { Key = LocalizationKeys.IntroSceneLoadingKey } },
    };

    private readonly Node _ticket;

    public LoadingScreen()
    {
        Anchor = Anchor.Fill;
        Layer = Layers.LoadingScreen;
        _ticket = new Picture(Theme.Card)
        {
            Size = new Vector2(520, 124),
            Anchor = Anchor.Bottom,
            Position = new Vector2(0, 134),
            Children = { _progressbar, _progressValueText, _progressSystemText, _caption },
        };
        Add(new Label(Theme.LogoText, "NORVALE") { Position = new Vector2(0, 392) }, _ticket);
    }

    /// <param name="progress">0 to 1.</param>
    /// <param name="system">The service that is being set up.</param>
    public void UpdateProgress(float progress, string? system)
    {
        _progressbar.Value = progress;
        _progressValueText.Text = $"{MathF.Round(progress * 100, MidpointRounding.ToEven)}%";
        _progressSystemText.Text = system ?? "";
    }

    /// <summary>From now on the ticket says what the player would like to read.</summary>
    public void HideSystemName() => (_progressSystemText.Active, _caption.Active) = (false, true);

    /// <summary>The game cannot begin. The log knows more than the player needs.</summary>
    public void ShowFailure(Exception failure)
    {
        _ticket.Active = false;
        Button quit = Buttons.Action("Quit");
        quit.Position = new Vector2(0, -120);
        quit.Clicked += ApplicationHelper.Quit;
        Add(new Picture(Theme.Dialog) { Size = new Vector2(624, 420), Children = { new Label(Theme.BodyText, failure.Message) { MaxWidth = 520 }, quit } });
    }
}
