using System.Text.Json;
using Kiln;

namespace Platform.Notifications;

/// <summary>
/// Stands in for a phone's notification centre. It keeps what it is given in a file, for whoever wants to look, but nothing
/// shows outside the game's window; the log says so.
/// </summary>
public sealed class LocalNotificationCenter : INotificationCenter
{
    private readonly string _path = Path.Combine(Host.Current.PersistentFolder, "Notifications.json");
    private readonly Dictionary<string, NotificationChannel> _channels = [];
    private readonly Dictionary<int, Notification> _pending = [];
    private bool _isSaving;

    public int? OpenedBy { get; init; }

    public NotificationPermission Permission { get; set; } = NotificationPermission.Allowed;

    public IReadOnlyCollection<Notification> Pending => _pending.Values;

    public void RequestPermission()
    {
    }

    public bool HasChannel(string id) => _channels.ContainsKey(id);

    public void RegisterChannel(NotificationChannel channel) => _channels[channel.Id] = channel;

    public void Schedule(Notification notification)
    {
        _pending[notification.Id] = notification;
        Save();
    }

    public void CancelAll()
    {
        _pending.Clear();
        Save();
    }

    /// <summary>Once for all changes of a frame.</summary>
    private void Save()
    {
        if (_isSaving)
        {
            return;
        }
        _isSaving = true;
        Host.Current.Post(() =>
        {
            _isSaving = false;
            WholeFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes([.. _pending.Values], NotificationJson.Default.NotificationArray));
            Host.Current.Log.Write($"{_pending.Count} reminders are listed in {_path}. This system shows none of them.");
        });
    }
}
