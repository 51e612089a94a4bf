using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;

namespace Norvale.Scenes;

/// <summary>The game's name, and a boarding pass that tells how far the loading is. Both scenes show the same one.</summary>
public sealed class LoadingScreen : TouchArea
{
    private const float BarWidth = 304, PlaneSize = 68;

    private static readonly Art Ticket = TicketArt.Make(stub: 148);

    private readonly ProgressBar _progressbar = Bars.Progress(BarWidth);
    private readonly Picture _plane = new(Assets.Icon("plane", PlaneSize)) { Rotation = -45 };
    private readonly Label _progressValueText = new(Texts.Title) { Position = new Vector2(186, 3) };
    private readonly Label _progressSystemText = MakeCaption();
    private readonly Label _caption = MakeCaption();
    private readonly Picture _ticket;

    public LoadingScreen()
    {
        Anchor = Anchor.Fill;
        Layer = Layers.LoadingScreen;
        Add(SafeArea);
        _progressbar.Position = new Vector2(-76, -17);
        _progressbar.Add(_plane);
        _caption.Active = false;
        _caption.Add(new LocalizedComponent { Key = LocalizationKeys.IntroSceneLoadingKey });
        _ticket = new Picture(Ticket)
        {
            Size = new Vector2(520, 124),
            Anchor = Anchor.Bottom,
            Position = new Vector2(0, 134),
            Children = { _progressbar, _progressValueText, _progressSystemText, _caption },
        };
        Add(new GameLogo(), _ticket);
    }

    /// <summary>Off until the canvas can be measured.</summary>
    public StretchRectTransformSafeAreaComponent SafeArea { get; } = new() { Direction = Direction.Up | Direction.Down, Enabled = false };

    /// <param name="progress">0 to 1.</param>
    /// <param name="system">The service that is being set up.</param>
    public void UpdateProgress(float progress, string? system)
    {
        _progressbar.Value = progress;
        _plane.Position = new Vector2((progress - 0.5f) * (BarWidth - 2 * _progressbar.Inset), 1);
        if (Localization.Instance.Controller is not { } texts)
        {
            return; // they cannot be read, and a card will soon say so
        }
        _progressValueText.Text = Numbers.WritePercent(MathF.Round(progress * 100, MidpointRounding.ToEven));
        if (_progressSystemText.Active)
        {
            _progressSystemText.Text = system is null ? "" : texts.Get($"IntroScene.System.{system}");
        }
    }

    /// <summary>From now on the ticket says what a traveller likes to read.</summary>
    public void HideSystemName() => (_progressSystemText.Active, _caption.Active) = (false, true);

    /// <summary>The game cannot begin: says why, and offers the way out.</summary>
    public void ShowFailure(Exception failure)
    {
        if (!RemoteConfigManager.IsNull)
        {
            RemoteConfigManager.Instance.Net.LeaveAside(failure);
        }
        Host.Current.Stage.FindAll<LoadingScreen>().ForEach(static screen => screen._ticket.Active = false);
        Add(new StartFailureCard(failure));
    }

    private static Label MakeCaption() => new(Texts.Caption) { Pivot = new Vector2(0, 0.5f), Position = new Vector2(-228, 27), MaxWidth = BarWidth };
}
