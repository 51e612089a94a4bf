using Kiln;

namespace Norvale.Services.Time;

/// <summary>Reads the date that a web server puts on its answers.</summary>
/// <param name="host">A request ends with it.</param>
public sealed class HttpTimeProvider(Node host) : ITimeProvider
{
    private string _serverUrl = "";
    private Routine? _request;

    public DateTime LastSyncTime { get; private set; }

    public void Init(string serverUrl, bool requestOnStart)
    {
        _serverUrl = serverUrl;
        if (requestOnStart)
        {
            SyncTime();
        }
    }

    /// <summary>A request that is on its way keeps its own callbacks; a second one fails.</summary>
    public void SyncTime(Action<DateTime>? onSyncComplete = null, Action? onSyncError = null)
    {
        if (_request is { IsOver: false } || !WebClient.IsWebAddress(_serverUrl))
        {
            onSyncError?.Invoke();
            return;
        }
        _request = host.Run(Ask(onSyncComplete, onSyncError));
    }

    private IEnumerable<Task?> Ask(Action<DateTime>? onSyncComplete, Action? onSyncError)
    {
        Task<WebReply> request = Host.Current.Web.Head(_serverUrl);
        yield return request;
        if (request.Result is { IsSuccess: true, Date: { } date })
        {
            LastSyncTime = Host.Current.Clock.UtcNow;
            onSyncComplete?.Invoke(date.UtcDateTime);
        }
        else
        {
            onSyncError?.Invoke();
        }
    }
}
