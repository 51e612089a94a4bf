/*
 * Shows the way into the next level, with a harder look laid over the plain button when the
 * settings call for it. The static properties work out the next level and whether it counts as
 * hard; UpdateViews applies the answer whenever the settings, a save or the language change. The
 * look can be put on at once or by an animation that ends in the same state. A click goes through
 * Play, which takes a different path on the main screen than elsewhere.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Services.Saves;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>Leads into the next level. Before a hard one it wears mountains at dusk and says so on a ribbon.</summary>
public sealed class PlayGameButton : PushButton, IEventClick
{
    private const float HardLevelShowEffectTime = 0.85f;

    /// <summary>
    /// Where the ribbon waits before it slides to zero; resetting the skin puts it back here.
    /// </summary>
    private static readonly Vector2 HardLevelHeaderResetPosition = new(0, -60);

    private readonly Node _hardLevelSkin;
    private readonly Node _hardLevelHeader;
    private readonly Picture _glowEffect;
    private readonly Picture _pulseEffect;
    private readonly StarBurst _hardLevelShowEffect = new() { Anchor = Anchor.Fill };

    public PlayGameButton() : base(Tone.Coral, new Vector2(Theme.ContentWidth - 80, 132), Theme.LargeRadius, 10)
    {
        Content.Spacing = 10;
        Icon = new Picture(Assets.Icon("play", 60, Theme.White));
        Caption = new Label(Texts.Main) { MaxWidth = 310 };
        _glowEffect = new Picture(Plates.Flat(Theme.White, Theme.LargeRadius)) { Anchor = Anchor.Fill, Alpha = 0 };
        _pulseEffect = new Picture(Plates.Flat(Theme.Sun, Theme.LargeRadius)) { Anchor = Anchor.Fill, Alpha = 0 };
        _hardLevelHeader = new Node
        {
            Anchor = Anchor.Top,
            Position = HardLevelHeaderResetPosition,
        };
        _hardLevelSkin = new Node
        {
            Anchor = Anchor.Fill,
            Alpha = 0,
            Children = { new Picture(new DuskRidgeArt()) { Anchor = Anchor.Fill }, _hardLevelHeader },
        };
        ClickSound = AudioActionType.ButtonPlayLevelClick;
        Add(_pulseEffect, _hardLevelSkin, _glowEffect, _hardLevelShowEffect);
        // The layers have just been added, so the front is raised above them again, or they would
        // cover the icon and the caption.
        Front.BringToFront();
    }

    /// <summary>The player has gone on to a level.</summary>
    public event Action? EventClick;

    /// <summary>The next level is marked as hard, or has a word that crosses no other.</summary>
    public static bool HardSkinIsActive => HardLevelSettings.Enabled && (LevelMarkedAsHardInConfigList || LevelHasSeparateWord);

    public static HardLevelMechanicsSettings HardLevelSettings => GameSettings.Instance.HardLevelMechanicsSettings;

    /// <summary>
    /// One past the stored level: 7 there gives 8 here. The same number is looked up in the list of
    /// hard levels and shown in the caption, so the two agree.
    /// </summary>
    public static int CurrentLevelIdForConfig => GameLevelData.Current.ChaptersUnlockedLevelId + 1;

    public static string CurrentLocale => PlayerInventory.Instance.LocalPlayerData.Settings.OriginalLocaleName;

    /// <summary>
    /// Null when the player's language has no entry. Both tests below then give false, and the
    /// button stays plain.
    /// </summary>
    public static LocaleHardLevelInfo? CurrentLocaleHardLevelInfo =>
        HardLevelSettings.HardButtonSkinLocaleSettings.ForLanguage(CurrentLocale);

    public static bool LevelMarkedAsHardInConfigList => CurrentLocaleHardLevelInfo?.ShowOnLevels.Contains(CurrentLevelIdForConfig) == true;

    /// <summary>
    /// The level is built and searched for a separate word only if the setting is on and, within
    /// HardSkinIsActive, only if the list has not already answered.
    /// </summary>
    public static bool LevelHasSeparateWord =>
        CurrentLocaleHardLevelInfo?.ShowOnLevelsWithSeparateWord == true
        && new LevelInfo(GameLevelData.Current.GetCurrentGameLevelId(), LevelInfo.LevelType.None).HasSeparateWord();

    /// <summary>
    /// IsNull is asked first, so that Instance is not touched while there is no router.
    /// </summary>
    private static bool IsOnMainScreen => !ScreensRouter.IsNull && ScreensRouter.Instance.CurrentScreen == AppScreenType.Main;

    /// <summary>Comes in with the look that the next level deserves.</summary>
    public Tween? ShowCurrentButtonSkin(bool withAnimation)
    {
        // This way returns no tween and only ever adds the hard look. A caller that may have to
        // take it off must call ResetCurrentButtonSkin first, as UpdateViews does.
        if (!withAnimation)
        {
            if (HardSkinIsActive)
            {
                ShowCurrentButtonSkinImmediately();
            }
            return null;
        }
        Sequence show = BaseShowAnimation();
        return HardSkinIsActive ? AddHardSkin(show) : show;
    }

    /// <summary>
    /// Puts back everything that either way of showing the hard look changes. A new property in the
    /// animation needs its starting value here as well.
    /// </summary>
    public void ResetCurrentButtonSkin()
    {
        _hardLevelSkin.Alpha = _glowEffect.Alpha = _pulseEffect.Alpha = 0;
        _pulseEffect.Scale = Vector2.One;
        _hardLevelHeader.Position = HardLevelHeaderResetPosition;
        Content.Position = Vector2.Zero;
    }

    /// <summary>
    /// These are the values at which AddHardSkin ends: full skin, ribbon at zero, content at -10.
    /// Change both together, or the button will look different with and without the animation.
    /// </summary>
    public void ShowCurrentButtonSkinImmediately()
    {
        _hardLevelSkin.Alpha = 1;
        _hardLevelHeader.Position = Vector2.Zero;
        Content.Position = new Vector2(0, -10);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Added once on creation, unlike the handlers in OnEnabled, which are removed and added
        // again each time.
        Clicked += Play;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        GameSettings.OnUpdate += UpdateViews;
        SaveManager.Instance.OnSaveApply += UpdateViews;
        Localization.Instance.Controller.OnLanguageChange += UpdateViews;
        // Changes that came while the button was disabled were not heard, so it catches up here.
        UpdateViews();
    }

    protected override void OnDisabled()
    {
        GameSettings.OnUpdate -= UpdateViews;
        SaveManager.Instance.OnSaveApply -= UpdateViews;
        Localization.Instance.Controller.OnLanguageChange -= UpdateViews;
        base.OnDisabled();
    }

    private static string Text(string key) => Localization.Instance.Controller.Get(key);

    private void UpdateViews()
    {
        // The ribbon carries translated text, so it is built anew; without the clearing, each
        // update would lay another one on top.
        _hardLevelHeader.DestroyChildren();
        _hardLevelHeader.Add(Ribbon.ForButton(Text(LocalizationKeys.MainScreenPlayButtonDifficultLabelKey), "mountain"));
        Caption!.Text = GameLogic.Instance.Chapters.AllAvailableChaptersAreCompleted(0)
            ? Text(LocalizationKeys.MainScreenPlayButtonTitleChaptersCompletedKey)
            : Localization.Instance.Controller.GetFormatted(LocalizationKeys.MainScreenPlayButtonTitleKey, CurrentLevelIdForConfig);
        // On other screens only the texts are updated, and the look waits for whoever calls
        // ShowCurrentButtonSkin.
        if (!IsOnMainScreen)
        {
            return;
        }
        // The next level may have gone from hard to plain, and the call below would not take the
        // old look off.
        ResetCurrentButtonSkin();
        ShowCurrentButtonSkin(withAnimation: false);
    }

    private Sequence BaseShowAnimation() => this.BounceIn().Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.ButtonShow));

    /// <summary>
    /// The fade of the skin follows the entrance and its sound, and the other movements go along
    /// with it. The pulse brightens for 0.15 and fades for 0.85, together 1, so it is gone just as
    /// its growth ends.
    /// </summary>
    private Sequence AddHardSkin(Sequence show) => show
        .Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.HardLevelButtonShow))
        .Then(_hardLevelSkin.FadeTo(1, 1))
        .With(_glowEffect.FadeTo(0.6f, 0.5f, Ease.OutQuad).Repeat(2, thereAndBack: true))
        .With(_pulseEffect.TweenTo(Node.TweenableScale, new Vector2(1.1f, 1.3f), 1, Ease.OutQuad))
        .With(new Sequence().Then(_pulseEffect.FadeTo(0.9f, 0.15f, Ease.InSine)).Then(_pulseEffect.FadeTo(0, 0.85f, Ease.OutQuad)))
        .With(_hardLevelHeader.MoveTo(Vector2.Zero, 0.6f, Ease.OutCubic))
        .With(Content.MoveTo(new Vector2(0, -10), 0.6f, Ease.OutCubic))
        .At(HardLevelShowEffectTime, _hardLevelShowEffect.Play);

    private void Play()
    {
        if (IsOnMainScreen)
        {
            PlayFromMainScreen();
        }
        else
        {
            ScreensHelper.GoOnToNextLevel();
        }
        // Offered after either path, once the way to the level has been started.
        AdsManager.Instance.OfferInterstitial(AdConst.FullscreenStartLevel);
    }

    private void PlayFromMainScreen()
    {
        // A static value, set before the game screen is called for, so that it already names this
        // button when the level opens.
        AnalyticsController.LevelOpenSource = "main_screen";
        AudioController.Instance.PlayAudioAction(AudioActionType.PlayClick);
        AudioController.Instance.TransitBackgroundMusic(ScreenTransitionType.MainToGame);
        // Needs both the cheat panel and a saved seed. The host's generator is replaced before the
        // game screen is shown, so the same seed makes its numbers repeat from there.
        if (GameSettings.Instance.SystemSettings.IsCheatPanelEnabled && DataServices.Local.Has(LocalPrefsKeys.DebugRandomSeedBeforePlaying))
        {
            Host.Current.Random = new Random(DataServices.Local.GetInt(LocalPrefsKeys.DebugRandomSeedBeforePlaying));
        }
        ScreensRouter.Instance.ShowGameScreen(null, animated: true, forceReinit: false);
        // Raised only on this path; going on from another screen does not raise it.
        EventClick?.Invoke();
    }
}
