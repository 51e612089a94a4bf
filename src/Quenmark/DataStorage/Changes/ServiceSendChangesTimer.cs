using Quenmark.BiAnalytics.Logging;
using Quenmark.TimeService;

namespace Quenmark.DataStorage.Changes;

/// <summary>Sends again and again as long as anybody has changes, and rests until the next one.</summary>
public sealed class ServiceSendChangesTimer : IServiceSendChanges
{
    private readonly IInternalLogger _logger;
    private readonly List<IPublisherChanges> _publishers = [];
    private readonly TimerAction _timerAction;
    private Task? _taskSendChanges;

    /// <param name="cooldown">Seconds between two sendings.</param>
    public ServiceSendChangesTimer(IEnumerable<IPublisherChanges> publishers, IInternalLogger logger, float cooldown)
    {
        ArgumentNullException.ThrowIfNull(publishers);
        ArgumentNullException.ThrowIfNull(logger);
        _logger = logger;
        _timerAction = new TimerAction(Tick, cooldown, isLoop: true);
        foreach (IPublisherChanges publisher in publishers)
        {
            AddPublisher(publisher);
        }
    }

    public void AddPublisher(IPublisherChanges publisher)
    {
        _publishers.Add(publisher);
        publisher.OnAddedChanges += OnAddedChanges;
    }

    /// <summary>Does nothing while the last sending still runs.</summary>
    public void SendChanges()
    {
        if (_taskSendChanges is { IsCompleted: false })
        {
            return;
        }
        _publishers.ForEach(static publisher => publisher.PrepareChangesToSend());
        _taskSendChanges = Send();
    }

    private void OnAddedChanges()
    {
        if (!_timerAction.IsRunning())
        {
            _timerAction.Start();
        }
    }

    /// <summary>Whatever goes wrong, the next tick tries again: an error here would end the timer for good.</summary>
    private void Tick()
    {
        try
        {
            SendChanges();
        }
        catch (Exception failure)
        {
            _logger.LogException(failure);
        }
    }

    private async Task Send()
    {
        List<Task> sendings = [];
        bool isComplete = true;
        try
        {
            foreach (IPublisherChanges publisher in _publishers)
            {
                sendings.Add(publisher.SendChanges());
            }
        }
        catch (Exception failure)
        {
            _logger.LogException(failure);
            isComplete = false; // the others are prepared, but not sent
        }
        await Task.WhenAll(sendings);
        if (!isComplete)
        {
            return;
        }
        // A change that comes right now starts it again, or is seen here.
        _timerAction.Stop();
        if (_publishers.Exists(static publisher => publisher.HasChangesToSend()))
        {
            _timerAction.Start();
        }
    }
}
