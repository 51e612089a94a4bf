/*
 * Passes a count of news to the badges of one kind. A badge puts itself into the manager's set
 * when it is created and takes itself out when it is destroyed; in between, the manager hands it
 * each count meant for its type. The badge lets its subclass take in the count and then redraws
 * itself from its own properties, which it also does when it is enabled and when the language
 * changes.
 */
using System.Globalization;
using Extensions.Localization;
using Kiln;
using Norvale.Services;

namespace Norvale.Screens;

public enum GameNotificationType
{
    Social,
}

/// <summary>Tells the badges how much news there is of their kind.</summary>
public sealed class GameNotificationsManager
{
    private static readonly HostLocal<GameNotificationsManager?> Published = new();

    private readonly HashSet<BaseGameNotificationView> _views = [];

    /// <summary>
    /// The manager is made on the first read, so a badge can register without anything having set
    /// the manager up before.
    /// </summary>
    public static GameNotificationsManager Instance => Published.Value ??= new GameNotificationsManager();

    public void RegisterGameNotification(BaseGameNotificationView view) => _views.Add(view);

    public void UnregisterGameNotification(BaseGameNotificationView view) => _views.Remove(view);

    public void UpdateGameNotification(GameNotificationType type, int count)
    {
        // The array is a snapshot: a badge that is created or destroyed during the update changes
        // the set, and a loop over the set itself would then throw.
        foreach (BaseGameNotificationView view in _views.Where(view => view.NotificationType == type).ToArray())
        {
            view.UpdateGameNotification(count);
        }
    }
}

/// <summary>A badge with a number, beside a button behind which something new waits.</summary>
public abstract class BaseGameNotificationView : Node
{
    private readonly Node _notificationView;
    private readonly Label _notificationsCountText;

    protected BaseGameNotificationView(Node notificationView, Label notificationsCountText)
    {
        (_notificationView, _notificationsCountText) = (notificationView, notificationsCountText);
        Add(notificationView);
    }

    public abstract GameNotificationType NotificationType { get; }

    public abstract bool Visible { get; }

    public abstract int NotificationsCount { get; }

    public void UpdateGameNotification(int count)
    {
        // The subclass goes first, because UpdateViews draws NotificationsCount and Visible and
        // never sees the count passed in here.
        OnNotificationCountChanged(count);
        UpdateViews();
    }

    protected abstract void OnNotificationCountChanged(int count);

    protected void UpdateViews()
    {
        _notificationsCountText.Text = NotificationsCount.ToString(CultureInfo.InvariantCulture);
        _notificationView.Active = Visible;
    }

    protected override void OnCreated()
    {
        GameNotificationsManager.Instance.RegisterGameNotification(this);
        Localization.Instance.Controller.OnLanguageChange += UpdateViews;
    }

    protected override void OnEnabled() => UpdateViews();

    /// <summary>
    /// Takes back both registrations of OnCreated. Otherwise the manager and the localization
    /// controller would hold on to the destroyed badge and keep calling it.
    /// </summary>
    protected override void OnDestroyed()
    {
        GameNotificationsManager.Instance.UnregisterGameNotification(this);
        Localization.Instance.Controller.OnLanguageChange -= UpdateViews;
    }
}

/// <summary>Remembers that there was news, and shows none: the game has no friends yet.</summary>
public sealed class SocialGameNotificationView(Node notificationView, Label notificationsCountText)
    : BaseGameNotificationView(notificationView, notificationsCountText)
{
    public const string SocialNotificationParameterName = "_SocialNotification";

    public static bool IsSocialGameNotificationShown => DataServices.Local.GetInt(SocialNotificationParameterName) > 0;

    public override GameNotificationType NotificationType => GameNotificationType.Social;

    public override bool Visible => false;

    public override int NotificationsCount => 1;

    /// <summary>
    /// Any update writes 1, whatever count it brings, and IsSocialGameNotificationShown reads that
    /// back as true.
    /// </summary>
    protected override void OnNotificationCountChanged(int count) => DataServices.Local.SetInt(SocialNotificationParameterName, 1);
}
