using Kiln;

namespace QuenMark.Utils;

/// <summary>Tells when the player has not touched the screen for a while, and when he is back.</summary>
public sealed class PlayerIdleChecker : BaseMonoSystem<PlayerIdleChecker>
{
    private readonly List<TimeTriggerAction> _triggerActions = [];

    /// <summary>Seconds since the last touch. Time in the background does not count.</summary>
    public float IdlenessTime { get; private set; }

    /// <param name="timeToCallAction">Seconds without a touch.</param>
    /// <param name="activeAction">Called at the next touch.</param>
    /// <param name="isSingleCall">Forgotten as soon as the time has come once.</param>
    public void Subscribe(float timeToCallAction, Action idleAction, Action? activeAction = null, bool isSingleCall = false) =>
        _triggerActions.Add(new TimeTriggerAction(timeToCallAction, idleAction, activeAction, isSingleCall));

    public void Unsubscribe(Action idleAction)
    {
        int index = _triggerActions.FindIndex(trigger => trigger.IdleAction == idleAction);
        if (index >= 0)
        {
            _triggerActions.RemoveAt(index);
        }
    }

    protected override void OnFrame(float seconds)
    {
        IdlenessTime += seconds;
        // An action may unsubscribe one of them. Whoever is missed by that has its turn in the next frame.
        for (int i = 0; i < _triggerActions.Count; i++)
        {
            TimeTriggerAction trigger = _triggerActions[i];
            if (!trigger.IsCalled && trigger.TimeToCallAction <= IdlenessTime)
            {
                trigger.IsCalled = true;
                Guard.Raise(trigger.IdleAction);
            }
        }
        _triggerActions.RemoveAll(static trigger => trigger is { IsSingleCall: true, IsCalled: true });
        if (Host.Current.Pointer.WentDown)
        {
            WelcomeBack();
        }
    }

    private void WelcomeBack()
    {
        IdlenessTime = 0;
        foreach (TimeTriggerAction trigger in _triggerActions.ToArray())
        {
            if (trigger.IsCalled)
            {
                trigger.IsCalled = false;
                Guard.Raise(trigger.ActiveAction);
            }
        }
    }

    private sealed record TimeTriggerAction(float TimeToCallAction, Action IdleAction, Action? ActiveAction, bool IsSingleCall)
    {
        public bool IsCalled { get; set; }
    }
}
