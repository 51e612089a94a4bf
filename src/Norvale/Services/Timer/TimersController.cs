/*
 * Builds the timers' manager with TimeManager as its source of time, publishes it as Instance, and
 * creates the node that drives it from then on.
 */
using Norvale.Services.Time;
using Quenmark.Timer;
using Quenmark.Timer.Controllers;
using Quenmark.Timer.Models.State;
using QuenMark.Utils;

namespace Norvale.Services.Timer;

/// <summary>Sets up the game's timers. Features reach them as <c>TimersController.Instance</c>.</summary>
public sealed class TimersController : BaseSystem<TimersManager>
{
    public override Task Setup()
    {
        TimersManager manager = new(new LocalPrefsTimersStateSave(), TimeManager.Instance, new TimerControllerFactory());
        Instance = manager;
        // Until Initialize hands over the manager, the updater's frames and pauses pass without
        // effect.
        KilnObjectHelper.CreateObject<TimersControllerStateUpdater>(dontDestroyOnLoad: true).Initialize(manager);
        return Task.CompletedTask;
    }
}
