using System.Diagnostics.CodeAnalysis;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>Queues dialogs that come due at the same time: each waits until the one before it has closed.</summary>
public sealed class DialogOrganizer : BaseSystem<DialogOrganizer>
{
    private readonly DialogsToOpenData _dialogsToOpenOnClose = new();

    /// <summary>Dialogs that are open because of a queue, with the key of that queue.</summary>
    private readonly Dictionary<BaseDialogController, object> _chained = [];

    /// <returns>Null when it has decided to open nothing; then the next one has its turn.</returns>
    public delegate BaseDialogController? DialogOpenAction();

    /// <summary>Higher ones come first.</summary>
    public enum PriorityType
    {
        ShowLast = -1000,
        StandardDialog = 0,
        PlacementDialog = 10,
        DailyTasksRewardChestDialog = 11,
        RejectionConfirmationDialog = 100,
    }

    public override async Task Setup()
    {
        await base.Setup();
        DialogsManager.Instance.OnDialogClose += OnDialogClose;
    }

    /// <summary>Waits for a dialog of this kind to close, also a later one.</summary>
    public void ScheduleOnClose(BaseDialogController closingDialog, PriorityType priority, DialogOpenAction actionForDialogOpen) =>
        _dialogsToOpenOnClose.Add(closingDialog.GetKey(), actionForDialogOpen, priority);

    private void OnDialogClose(BaseDialogController closedDialog)
    {
        object key = closedDialog.GetKey();
        // Only now, when it has left the stack: some kinds may not be open twice, and the next one may be of the same kind.
        if (_chained.Remove(closedDialog, out object? queue) && !queue.Equals(key))
        {
            CheckForDialogsToOpenOnClose(queue);
        }
        CheckForDialogsToOpenOnClose(key);
    }

    private void CheckForDialogsToOpenOnClose(object closingDialogKey)
    {
        while (_dialogsToOpenOnClose.HaveDialogToOpen(closingDialogKey, out DialogOpenAction? open))
        {
            if (open() is not { } dialog)
            {
                continue;
            }
            if (dialog.IsSilent) // the service says nothing of its close
            {
                dialog.OnClose += _ => CheckForDialogsToOpenOnClose(closingDialogKey);
            }
            else
            {
                _chained[dialog] = closingDialogKey;
            }
            return;
        }
    }

    private sealed class DialogsToOpenData : Dictionary<object, Dictionary<PriorityType, Queue<DialogOpenAction>>>
    {
        private static readonly PriorityType[] PriorityCheckList = [.. Enum.GetValues<PriorityType>().OrderDescending()];

        public void Add(object closingDialogKey, DialogOpenAction nextDialogOpenFunc, PriorityType priority)
        {
            if (!TryGetValue(closingDialogKey, out var queues))
            {
                Add(closingDialogKey, queues = []);
            }
            if (!queues.TryGetValue(priority, out var queue))
            {
                queues.Add(priority, queue = []);
            }
            queue.Enqueue(nextDialogOpenFunc);
        }

        public bool HaveDialogToOpen(object closingDialogKey, [NotNullWhen(true)] out DialogOpenAction? actionForOpenDialog)
        {
            if (TryGetValue(closingDialogKey, out var queues))
            {
                foreach (PriorityType priority in PriorityCheckList)
                {
                    if (queues.TryGetValue(priority, out var queue) && queue.TryDequeue(out actionForOpenDialog))
                    {
                        return true;
                    }
                }
            }
            actionForOpenDialog = null;
            return false;
        }
    }
}
