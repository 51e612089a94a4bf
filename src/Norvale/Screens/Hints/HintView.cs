using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>The button of one hint: how many the player has, or what one costs. A hint that is still locked does not show.</summary>
public sealed class HintView : Node, IEventClick
{
    /// <summary>The second click of a double click buys nothing.</summary>
    private const float RestAfterUse = 0.5f;

    /// <summary>The next one costs coins: time to see that.</summary>
    private const float RestAfterLast = 1;

    private readonly HintButton _contentView;
    private readonly TutorialSetting[] _tutorials;
    private double _restsUntil;

    /// <param name="playerItem">The hint.</param>
    /// <param name="isOnTheRight">Of the screen: a hand that points at it comes from the other side.</param>
    public HintView(PlayerItem playerItem, string icon, bool isOnTheRight = false)
    {
        PlayerItem = playerItem;
        Size = new Vector2(96);
        Add(_contentView = new HintButton(icon));
        _contentView.Clicked += OnClick;
        _tutorials = MakeTutorials(isOnTheRight);
        Array.ForEach(_tutorials, Traits.Add);
    }

    /// <summary>What explains the button, and what points at it when the player is stuck.</summary>
    private TutorialSetting[] MakeTutorials(bool isOnTheRight)
    {
        (TutorialSetting? explanation, TutorialType help) = PlayerItem switch
        {
            PlayerItem.Lamp => (new LampHintButtonTutorialLogic(), TutorialType.DeadlineLampHintButton),
            PlayerItem.Finger => (new FingerHintButtonTutorialLogic(), TutorialType.DeadlineFingerHintButton),
            PlayerItem.Plane => (new PlaneHintButtonTutorialLogic(), TutorialType.DeadlinePlaneHintButton),
            _ => default((TutorialSetting?, TutorialType)),
        };
        Vector2 fingertip = new(isOnTheRight ? -46 : 46, 4);
        return explanation is null ? [] : [explanation.Explaining(this, fingertip), TutorialTemplates.DeadlockHelp(help, this, fingertip)];
    }

    public event Action? EventClick;

    public event Action<PlayerItem>? Use;

    public PlayerItem PlayerItem { get; }

    public bool IsUnlocked => Hints.IsHintUnlocked(PlayerItem);

    private static HintsData Hints => PlayerInventory.Instance.CloudPlayerData.Hints;

    public void UpdateViews()
    {
        bool isUnlocked = IsUnlocked;
        _contentView.Active = isUnlocked;
        Array.ForEach(_tutorials, tutorial => tutorial.Enabled = isUnlocked); // new settings can take the hint away during a level
        if (isUnlocked && !Hints.IsHintCountValueInitialized(PlayerItem))
        {
            Hints.InitHintCountValue(PlayerItem); // which calls this again
            return;
        }
        int count = Hints.HintCount(PlayerItem);
        if (count > 0)
        {
            _contentView.ShowCount(count);
        }
        else
        {
            int price = GameSettings.Instance.HintsSettings.GetHintSettings(PlayerItem)?.HintPrice ?? 0;
            _contentView.ShowPrice(price.ToString(CultureInfo.InvariantCulture));
        }
        if (isUnlocked && TransformPlayerItemToTutorialType(PlayerItem) is var tutorial and not TutorialType.None && TutorialSetting.IsActive(tutorial))
        {
            TutorialsController.Instance.SetEvent(tutorial);
        }
    }

    public static TutorialType TransformPlayerItemToTutorialType(PlayerItem hint) => hint switch
    {
        PlayerItem.Lamp => TutorialType.LampHintButton,
        PlayerItem.Finger => TutorialType.FingerHintButton,
        PlayerItem.Plane => TutorialType.PlaneHintButton,
        _ => TutorialType.None,
    };

    protected override void OnEnabled()
    {
        Hints.HintsCountChanged += UpdateViews;
        GameSettings.OnUpdate += UpdateViews;
        UpdateViews();
    }

    protected override void OnDisabled()
    {
        Hints.HintsCountChanged -= UpdateViews;
        GameSettings.OnUpdate -= UpdateViews;
    }

    private void OnClick()
    {
        double now = Host.Current.Clock.RealTime;
        if (IsUnlocked && now >= _restsUntil)
        {
            _restsUntil = now + RestAfterUse;
            bool wasHeld = Hints.HintCount(PlayerItem) > 0;
            Use?.Invoke(PlayerItem);
            if (wasHeld && Hints.HintCount(PlayerItem) == 0)
            {
                _restsUntil = now + RestAfterLast;
            }
            EventClick?.Invoke();
        }
    }
}
