using System.Numerics;
using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Pools;
using QuenMark.Utils;

namespace Norvale.Tutorials;

/// <summary>
/// Decides which tutorial shows, and when. The game asks for a kind; it shows as soon as its element is on the screen and
/// nothing else wants the player's attention.
/// </summary>
public sealed class TutorialsController : BaseMonoSerializedSystem<TutorialsController>
{
    private const float TimePause = 0.3f;

    private readonly List<TutorialType> _tutorials = [];
    private readonly Dictionary<TutorialType, TutorialView> _tutorialViews = [];
    private readonly Dictionary<TutorialType, TutorialSetting> _availableDisplay = [];

    /// <summary>It needs no element on the screen.</summary>
    private readonly Node _interSettings = new()
    {
        Active = false,
        Traits = { new TutorialBlockScreen { Combines = [CombineType.BlockScreen], ControlTutorialHideByCode = true } },
    };

    private float _delayShow = TimePause;

    public TutorialsController(TutorialPool pool)
    {
        (Anchor, TutorialPool) = (Anchor.Fill, pool);
        Add(pool, _interSettings);
        foreach (Node place in MessagesStaticRects.Values)
        {
            Add(place);
        }
    }

    /// <summary>The last tutorial on the screen has begun to go.</summary>
    public event Action? OnAllTutorialViewsClosed;

    /// <summary>While it is off, nothing shows; what is asked for waits.</summary>
    public bool Enabled { get; set; }

    /// <summary>A tutorial covers the game, so that no other one comes.</summary>
    public bool FullScreenTutorialIsActive { get; set; }

    public TutorialPool TutorialPool { get; }

    /// <summary>Where messages appear that belong to no element.</summary>
    public IReadOnlyDictionary<Orientation, Node> MessagesStaticRects { get; } = new Dictionary<Orientation, Node>
    {
        [Orientation.GameScreenTop] = PlaceAt(Anchor.Top, -330),
        [Orientation.GameScreenCenter] = PlaceAt(Anchor.Center, 0),
        [Orientation.GameScreenBottom] = PlaceAt(Anchor.Bottom, 300),
    };

    public TutorialType FirstTutorial => _tutorials.Count > 0 ? _tutorials[0] : TutorialType.None;

    /// <summary>The tutorial that would show now.</summary>
    public TutorialType FirstAvailableTutorial => AvailableTutorialSetting(DialogsManager.Instance.HasActiveDialog())?.TutorialType ?? TutorialType.None;

    public override async Task Setup()
    {
        await base.Setup();
        _interSettings.Active = true;
        await TutorialPool.Setup();
    }

    /// <summary>Asks for a tutorial. Asking again changes nothing.</summary>
    public void SetEvent(TutorialType type)
    {
        if (!_tutorials.Contains(type))
        {
            _tutorials.Add(type);
            Sort();
        }
    }

    /// <summary>Locks the screen until <see cref="HideTutorialAndRemoveFromOrder"/>.</summary>
    public void SetScreenBlockEvent()
    {
        SetEvent(TutorialType.TutorialBlockScreen);
        SetDelayShow(0);
    }

    public void SetDelayShow(float delay) => _delayShow = delay;

    public void HideTutorialAndRemoveFromOrder(TutorialType type, float delay)
    {
        _tutorials.Remove(type);
        SetDelayShow(delay);
        RemoveAndHideTutorial(type);
    }

    /// <summary>What they are about is over.</summary>
    public void HideAll()
    {
        foreach (TutorialView view in _tutorialViews.Values.ToArray())
        {
            view.TutorialSetting.Hide();
        }
    }

    /// <summary>The element of a tutorial is on the screen. The first one of a kind stays.</summary>
    public void CheckIn(TutorialSetting setting)
    {
        if (_availableDisplay.TryAdd(setting.TutorialType, setting))
        {
            Sort();
        }
    }

    public void CheckOut(TutorialSetting setting, bool isRemoveView)
    {
        // A second element of the same kind was never taken in, and must not take the first one out.
        if (_availableDisplay.GetValueOrDefault(setting.TutorialType) != setting)
        {
            return;
        }
        _availableDisplay.Remove(setting.TutorialType);
        if (isRemoveView)
        {
            Remove(setting);
        }
    }

    /// <summary>The tutorial is over.</summary>
    public void Remove(TutorialSetting setting)
    {
        RemoveTutorialAndGroups(setting);
        if (!setting.IsActivity)
        {
            CheckOut(setting, isRemoveView: false);
        }
        if (_tutorialViews.ContainsKey(setting.TutorialType))
        {
            SetDelayShow(TimePause);
            RemoveAndHideTutorial(setting.TutorialType);
        }
    }

    /// <summary>One is on the screen, of whatever size.</summary>
    public bool HasActiveTutorial => _tutorialViews.Count > 0;

    /// <summary>The screen is darkened, and nothing else can be touched.</summary>
    public bool HasActiveFullScreenTutorial() =>
        _tutorialViews.Values.Any(static view => view.TutorialParentType == TypeParent.ViewToTutorial || view.TutorialSetting.HaveBackgroundInCombines);

    protected override void OnLateFrame(float seconds)
    {
        if (!Enabled)
        {
            return;
        }
        _delayShow = MathF.Max(0, _delayShow - seconds);
        if (_delayShow == 0 && AvailableTutorialSetting(DialogsManager.Instance.HasActiveDialog()) is { } setting)
        {
            Show(setting);
        }
    }

    private static Node PlaceAt(Anchor anchor, float y) => new() { Anchor = anchor, Position = new Vector2(0, y), Size = new Vector2(Theme.DialogWidth, 300) };

    private static TutorialScreenType? ToTutorialScreen(AppScreenType screen) => screen switch
    {
        AppScreenType.Main => TutorialScreenType.MainScreen,
        AppScreenType.Game => TutorialScreenType.GameScreen,
        _ => null,
    };

    /// <summary>A finished crossword explains nothing more. Elsewhere the word that is being traced gives way.</summary>
    private static bool CanShow(TutorialSetting setting)
    {
        ScreensRouter router = ScreensRouter.Instance;
        if (setting.TutorialType == TutorialType.TutorialBlockScreen
            || router.CurrentScreen != AppScreenType.Game
            || router.Screens.GetValueOrDefault(AppScreenType.Game) is not GameScreenController game)
        {
            return true;
        }
        if (game.CrosswordController.IsAllWordsGuessed())
        {
            return false;
        }
        if (!setting.DontResetSelectedLetters)
        {
            game.AlphabetController.UnselectWord();
        }
        return true;
    }

    /// <summary>Tutorials on the screen come first, then those that may show beside others, then by priority.</summary>
    private void Sort()
    {
        if (_tutorials.Count > 1)
        {
            _tutorials.Sort((a, b) => Rank(b).CompareTo(Rank(a)));
        }

        (bool, bool, int) Rank(TutorialType type) =>
            _availableDisplay.TryGetValue(type, out TutorialSetting? setting) ? (true, setting.IsMultiPlay, setting.Priority) : default;
    }

    private TutorialSetting? AvailableTutorialSetting(bool hasActiveDialog)
    {
        if (FullScreenTutorialIsActive)
        {
            return null;
        }
        foreach (TutorialType type in _tutorials)
        {
            if (_availableDisplay.TryGetValue(type, out TutorialSetting? setting)
                && !setting.Block
                && HasRoomBesideOthers(setting)
                && (!hasActiveDialog || MayShowOnDialogs(setting))
                && setting.IsActivity
                && setting.CanShow())
            {
                return setting;
            }
        }
        return null;
    }

    private static bool MayShowOnDialogs(TutorialSetting setting) =>
        setting.NeedShowOnDialogsToo
        && (setting.OnWhichScreenNeedShow == TutorialScreenType.All
            || setting.OnWhichScreenNeedShow == ToTutorialScreen(ScreensRouter.Instance.CurrentScreen));

    private bool HasRoomBesideOthers(TutorialSetting setting) =>
        _tutorialViews.Count == 0
        || ((setting.IsMultiPlay || setting.IsMultiPlaySecondLayer) && !_tutorialViews.ContainsKey(setting.TutorialType));

    private void Show(TutorialSetting setting)
    {
        if (!CanShow(setting))
        {
            return;
        }
        var view = (TutorialView)TutorialPool.GetPoolItem(CombineType.TutorialView, this)!;
        view.ReInit(setting, view);
        _tutorialViews[setting.TutorialType] = view;
        view.Show();
        setting.OnShow();
    }

    private void RemoveTutorialAndGroups(TutorialSetting setting)
    {
        _tutorials.Remove(setting.TutorialType);
        setting.Block = setting.Groups.Count > 0;
        foreach (TutorialType type in setting.Groups)
        {
            _tutorials.Remove(type);
            if (_availableDisplay.TryGetValue(type, out TutorialSetting? other))
            {
                other.Block = true;
            }
        }
    }

    private void RemoveAndHideTutorial(TutorialType type)
    {
        if (!_tutorialViews.Remove(type, out TutorialView? view))
        {
            return;
        }
        view.Hide().Ended += () => TutorialPool.ReleasePoolItem(view);
        if (_tutorialViews.Count == 0)
        {
            OnAllTutorialViewsClosed?.Invoke();
        }
    }
}
