/*
 * Finds the next useful press from any state of the game. GoOn() makes one decision by looking at
 * what lies on top first: the guide's button, overlay cards, dialogs, the menu, a locked screen,
 * and at last the crossword. FindAWord() and GoToMenu() repeat it with 20 frames between the
 * attempts until their goal is reached or StepUntil() gives up. GoOn() itself advances no frames,
 * so a caller has to step the host afterwards.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Tutorials;

namespace Norvale.Tests;

/// <summary>Wants to go on with the journey from wherever the game is, and presses what a person would press for it.</summary>
internal sealed class SensiblePlayer(HeadlessHost host)
{
    /// <summary>Fails when no way leads on within a minute of the game's time.</summary>
    public void FindAWord()
    {
        // A random player may have left the game paused or the pointer down, and either would
        // spoil the presses that follow.
        host.SetPaused(false);
        host.Release();
        host.StepFor(0.1f);
        int found = 0;
        LevelInfo? level = null;
        try
        {
            host.StepUntil(
                () =>
                {
                    // A newly opened level may already contain guessed words. They are taken as
                    // the starting count: with 3 of 8 guessed, only the fourth is a success.
                    if (Player.Screen is { IsLive: true, LevelInfo: { } open } && open != level)
                    {
                        (level, found) = (open, open.Words.Count(static word => word.IsGuessed));
                    }
                    // While no level has been seen, the left side is null and the comparison is
                    // false.
                    if (level?.Words.Count(static word => word.IsGuessed) > found)
                    {
                        return true;
                    }
                    GoOn();
                    host.Step(20);
                    return false;
                },
                atMostSeconds: 90);
        }
        catch (TimeoutException stuck)
        {
            throw new TimeoutException($"Nothing leads on. Open: {string.Join(", ", StartedGame.Dialogs.ActiveDialogs)}; screen: {StartedGame.Router.CurrentScreen.Value}", stuck);
        }
    }

    /// <summary>Presses the back key, and whatever is asked on the way, until the menu lies open.</summary>
    public void GoToMenu()
    {
        host.StepUntil(
            () =>
            {
                // A live overlay card counts as covering the menu too, even if the router reports
                // nothing.
                if (StartedGame.Router is { CurrentScreen.Value: AppScreenType.Main, IsCovered: false } && !host.Stage.FindAll<OverlayCard>().Exists(static card => card.IsLive))
                {
                    return true;
                }
                // The back key is meant for an open screen other than the menu. Dialogs and
                // whatever covers the menu are answered by GoOn().
                if (StartedGame.Dialogs.HasActiveDialog() || StartedGame.Router.CurrentScreen == AppScreenType.Main)
                {
                    GoOn();
                }
                else
                {
                    host.Keyboard.Post(Key.Back);
                }
                host.Step(20);
                return false;
            },
            atMostSeconds: 60);
    }

    /// <summary>One step on the way: an answer, a closed dialog, or a word.</summary>
    public void GoOn()
    {
        // The tutorial for hard levels is treated like no dialog at all, so the branches further
        // down can play on beneath it.
        BaseDialogController? top = StartedGame.Dialogs.GetCurrentActiveDialog();
        if (host.Stage.FindAll<ButtonCombineView>().Find(static button => button is { IsLive: true, Alpha: 1 }) is { } gotIt)
        {
            host.Tap(gotIt);
        }
        else if (host.Stage.FindAll<OverlayCard>().FindLast(static card => card.IsLive) is { } card)
        {
            host.Tap(card.FindAll<PushButton>().Last(static button => button.IsLive));
        }
        else if (top is not (null or HardLevelTutorialDialogController))
        {
            // A dialog that can be cancelled is closed with the back key. Any other needs its last
            // visible button, and while that is still fading in nothing is pressed and the next
            // attempt tries again.
            if (top.IsCancelable())
            {
                host.Keyboard.Post(Key.Back);
            }
            else if (top.FindAll<PushButton>().FindLast(static button => button is { IsLive: true, Alpha: 1 }) is { } next)
            {
                host.Tap(next);
            }
        }
        else if (StartedGame.Router.CurrentScreen == AppScreenType.Main)
        {
            host.Tap(host.Stage.FindAll<PlayGameButton>().First(static button => button.IsLive));
        }
        else if (Player.Screen.GameScreenLocker is { IsScreenLocked: true } locker)
        {
            host.Tap(locker.FindAll<PushButton>()[^1]);
        }
        else if (Player.Screen.CrosswordController.GetFirstUnguessedWord() is { } word)
        {
            // Where no unguessed word is left, nothing happens, and the caller waits for the game
            // to move on.
            new Player(host).Enter(word);
        }
    }
}
