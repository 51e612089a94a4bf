using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Services;
using Norvale.Services.Analytics;

namespace Norvale.Tutorials;

/// <summary>
/// Sits on the element that a tutorial explains, and says how the tutorial looks and when it is over. While the element
/// is on the screen, <see cref="TutorialsController"/> knows of it.
/// </summary>
public abstract class TutorialSetting : Trait
{
    private static readonly Orientation[] OrientationsMessagesDefault = [Orientation.Left, Orientation.Right, Orientation.Top, Orientation.Bottom];

    private IEventClick? _listenedTo;
    private Tween? _autoclose;

    /// <summary>What its view is made of, from back to front.</summary>
    public IReadOnlyList<CombineType> Combines { get; set; } = [];

    /// <summary>The highest comes first.</summary>
    public int Priority { get; set; }

    public TypeParent CurrentTypeParent { get; set; }

    /// <summary>May show beside other tutorials, and before them.</summary>
    public bool IsMultiPlay { get; set; }

    /// <summary>May show beside other tutorials.</summary>
    public bool IsMultiPlaySecondLayer { get; set; }

    public IPointPosition? PointPosition { get; set; }

    public IPointRotation? PointRotation { get; set; }

    public ILookAtPointPosition? LookAtPointPosition { get; set; }

    /// <summary>Its clicks count as clicks on the tutorial.</summary>
    public IEventClick? EventClick { get; set; }

    /// <summary>Tells the hand where to point and how to turn.</summary>
    public SimpleHandPointer Pointer
    {
        set => (PointPosition, PointRotation) = (value, value);
    }

    public bool CopyTutorialScaleToHand { get; set; }

    public bool CopyTutorialRectToMessage { get; set; }

    /// <summary>Does not interrupt the word that is being traced.</summary>
    public bool DontResetSelectedLetters { get; set; }

    public IReadOnlyList<Orientation> OrientationsMessages { get; set; } = [];

    /// <summary>Where the message may stand beside the element, the best place first.</summary>
    public IReadOnlyList<Orientation> PlacesBesideElement => OrientationsMessages.Count > 0 ? OrientationsMessages : OrientationsMessagesDefault;

    /// <summary>The tutorial is requested whenever its element appears.</summary>
    public bool IsOnEnable { get; set; }

    public bool NeedShowOnDialogsToo { get; set; }

    public TutorialScreenType OnWhichScreenNeedShow { get; set; }

    /// <summary>These count as seen together with this one.</summary>
    public IReadOnlyList<TutorialType> Groups { get; set; } = [];

    public bool ShowOnlyOnce { get; set; }

    /// <summary>A tap beside the element does not end it.</summary>
    public bool ControlTutorialHideByCode { get; set; }

    /// <summary>Not above 0: it waits for the player.</summary>
    public float AutocloseAfterSec { get; init; } = -1;

    public bool DontShowBannerWhenTutorialHide { get; set; }

    /// <summary>Between element and message, in world units.</summary>
    public float ConstantSpacing { get; set; }

    public bool IsShown { get; protected set; }

    /// <summary>Settled until its element has gone.</summary>
    public bool Block { get; set; }

    public bool HaveBackgroundInCombines => Combines.Contains(CombineType.Background);

    /// <summary>It has yet to be shown.</summary>
    public virtual bool IsActivity
    {
        get => IsActive(TutorialType);
        set => SetActivity(TutorialType, value);
    }

    public abstract TutorialType TutorialType { get; }

    protected virtual bool CanCheckInTutorialController => IsActivity;

    /// <summary>A tutorial that has never been shown counts as active.</summary>
    public static bool IsActive(TutorialType type) => DataServices.Local.GetInt(LocalPrefsKeys.TutorialActivity(type), 1) == 1;

    public static void SetActivity(TutorialType type, bool value) => DataServices.Local.SetInt(LocalPrefsKeys.TutorialActivity(type), value ? 1 : 0);

    public virtual bool CanShow() => true;

    /// <param name="point">Where the fingertip goes.</param>
    /// <param name="rotation">In degrees.</param>
    /// <param name="lookAt">What the hand points towards; zero for nothing.</param>
    public virtual void GetPointInfo(out Vector2 point, out float rotation, out Vector2 lookAt)
    {
        (point, rotation, lookAt) = (Node.WorldPosition, 0, Vector2.Zero);
        if (PointPosition?.PointPosition(out Vector2 place) == true)
        {
            point = place;
        }
        if (PointRotation?.PointRotation(out float angle) == true)
        {
            rotation = angle;
        }
        if (LookAtPointPosition?.LookAtPosition(out Vector2 target) == true)
        {
            lookAt = target;
        }
    }

    /// <summary>The arguments of the texts; null if they have none.</summary>
    public virtual object[]? AdditionalWordsForMessage() => null;

    public virtual void AfterClickFromEvent()
    {
    }

    public virtual void OnClick()
    {
        IsActivity = false;
        Hide();
    }

    public virtual void OnBackgroundClick()
    {
    }

    public virtual void Hide()
    {
        _autoclose?.Kill(); // it must not end the next showing
        TutorialsController.Instance.Remove(this);
        IsShown = false;
    }

    /// <summary>Its view has gone.</summary>
    public virtual void HideCallback()
    {
    }

    public virtual void OnShow()
    {
        IsShown = true;
        if (ShowOnlyOnce)
        {
            IsActivity = false;
        }
        if (AutocloseAfterSec > 0)
        {
            _autoclose = Tween.DelayedCall(AutocloseAfterSec, Hide, ignoresTimeScale: true);
        }
    }

    protected static void TrackTutorialBi(string action, string biElement) => AnalyticsController.Instance.TrackTutorialBi(action, biElement);

    protected virtual void ActivateOnEnable()
    {
        if (IsOnEnable)
        {
            TutorialsController.Instance.SetEvent(TutorialType);
        }
    }

    protected override void OnEnabled()
    {
        if (CanCheckInTutorialController)
        {
            TutorialsController.Instance.CheckIn(this);
        }
        ListenTo(EventClick);
        ActivateOnEnable();
    }

    protected override void OnDisabled()
    {
        _autoclose?.Kill();
        TutorialsController.Instance.CheckOut(this, isRemoveView: true);
        ListenTo(null);
        Block = false;
    }

    /// <summary>To one element at a time.</summary>
    protected void ListenTo(IEventClick? element)
    {
        _listenedTo?.EventClick -= OnClickFromEvent;
        _listenedTo = element;
        _listenedTo?.EventClick += OnClickFromEvent;
    }

    private void OnClickFromEvent()
    {
        OnClick();
        AfterClickFromEvent();
    }
}
