using Kiln;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Logging;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>
/// Decides when events travel. A full batch goes at once, another one waits a little for more; one is on its way at a time,
/// and there is a pause from one to the next. A batch that did not arrive is tried again.
/// </summary>
/// <param name="sent">Told what has arrived.</param>
internal sealed class RequestEventsSendingOrganizer(
    BiSettings settings,
    RequestEventsQueueProvider requestEventsQueueProvider,
    RequestEventsBatchFactory requestEventsBatchFactory,
    Func<string, Task<RequestStatusCode>> sendEventsBatch,
    Action<string> sent,
    IInternalLogger internalLogger)
{
    private RequestEventsBatch _currentSendingBatch = new();
    private CancellationTokenSource? _countdown;
    private bool _isCoolingDown, _isSending;

    public void Initialize()
    {
        TrySendEventsRequest();
        requestEventsQueueProvider.OnNewEventsAdded += TrySendEventsRequest;
    }

    private void TrySendEventsRequest()
    {
        // Without a collector the events stay where they are: on disk.
        if (_isSending || string.IsNullOrEmpty(settings.Config.RequestUrl))
        {
            return;
        }
        requestEventsBatchFactory.AddToBatchNextEvents(_currentSendingBatch);
        if (_currentSendingBatch.IsEmpty || _isCoolingDown)
        {
            return;
        }
        if (_currentSendingBatch.IsFull)
        {
            _countdown?.Cancel();
            _countdown = null;
            SendRequest().Forget();
        }
        else if (_countdown is null)
        {
            SendAfterCountdown(_countdown = new CancellationTokenSource()).Forget();
        }
    }

    private async Task SendAfterCountdown(CancellationTokenSource countdown)
    {
        await Wait.Seconds(settings.Config.EventsSendingCountdown, countdown.Token);
        if (!countdown.IsCancellationRequested)
        {
            _countdown = null;
            await SendRequest();
        }
    }

    private async Task SendRequest()
    {
        _isSending = true;
        CoolDown().Forget();
        string batch = _currentSendingBatch.GetClosedJsonBatch();
        RequestStatusCode status = RequestStatusCode.ConnectionError;
        try
        {
            status = await sendEventsBatch(batch);
        }
        catch (Exception failure)
        {
            internalLogger.LogException(failure);
        }
        _isSending = false;
        HandleRequestResult(status, batch);
        TrySendEventsRequest();
    }

    private async Task CoolDown()
    {
        _isCoolingDown = true;
        await Wait.Seconds(settings.Config.EventsSendingCooldown);
        _isCoolingDown = false;
        TrySendEventsRequest();
    }

    private void HandleRequestResult(RequestStatusCode status, string batch)
    {
        if (status == RequestStatusCode.ConnectionError)
        {
            return;
        }
        requestEventsQueueProvider.DeleteLastEvents(_currentSendingBatch.EventsCountBucketIdMap);
        _currentSendingBatch = new RequestEventsBatch();
        if (status == RequestStatusCode.Success)
        {
            sent(batch);
        }
    }
}
