using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Tutorials;

namespace Norvale.Tests;

/// <summary>Plays with the pointer, as a person does.</summary>
internal sealed class Player(HeadlessHost host)
{
    public static GameScreenController Screen => (GameScreenController)ScreensRouter.Instance.Screens[AppScreenType.Game];

    public static IReadOnlyList<string> Words => [.. Screen.LevelInfo.Words.Select(static word => word.Word)];

    /// <summary>What the player owns.</summary>
    public static CloudPlayerData Possessions => PlayerInventory.Instance.CloudPlayerData;

    public static int Coins => Possessions.Coins.CoinsCount;

    /// <summary>Presses the button that says so, the uppermost if there are several.</summary>
    public void Press(string caption)
    {
        host.Tap(FindButton(caption) ?? throw new InvalidOperationException($"No button says '{caption}'."));
        host.Step();
    }

    public PushButton? FindButton(string caption) =>
        host.Stage.FindAll<PushButton>().FindLast(button => button.Caption?.Text.Contains(caption, StringComparison.Ordinal) == true);

    /// <summary>Puts the pointer down on the first letter and moves it over the others, all within one frame.</summary>
    public void Trace(string word)
    {
        Vector2[] places = FindLetters(word);
        host.Press(places[0]);
        foreach (Vector2 place in places.AsSpan(1))
        {
            host.Drag(place);
        }
        host.Step();
    }

    public void Enter(string word)
    {
        Trace(word);
        host.Release();
        host.Step(2);
    }

    /// <summary>Lets parachutes land and the guide explain, and says "got it".</summary>
    public void Listen()
    {
        while (StartedGame.Dialogs.GetCurrentActiveDialog() is LockScreenDialogController
            || TutorialsController.Instance.FullScreenTutorialIsActive
            || TutorialsController.Instance.FirstAvailableTutorial != TutorialType.None)
        {
            if (host.Stage.Find<ButtonCombineView>() is { Alpha: 1 } button)
            {
                host.Tap(button);
            }
            host.Step(10);
        }
    }

    /// <summary>Finds every word of the level and waits for the next one.</summary>
    public void PlayLevel()
    {
        LevelInfo level = Screen.LevelInfo;
        foreach (WordInfo word in level.Words)
        {
            if (!word.IsGuessed)
            {
                Listen();
                Enter(word.Word);
                host.Step(20);
            }
        }
        GoOn(level);
        host.Step(2); // the first parachutes take off
    }

    /// <summary>Presses what leads on in each dialog after a level, until the next level can be played.</summary>
    public void GoOn(LevelInfo level) => host.StepUntil(() =>
    {
        if (StartedGame.Dialogs.GetCurrentActiveDialog() is { IsDialogOpen: true } dialog && dialog.FindAll<PushButton>() is [.., var next] && next.Alpha == 1)
        {
            host.Tap(next);
        }
        return Screen.LevelInfo != level && !StartedGame.Dialogs.HasActiveDialog();
    });

    /// <summary>Each letter of the wheel serves once.</summary>
    public static Vector2[] FindLetters(string word)
    {
        List<GameAlphabetCharacterController> letters = Screen.AlphabetController.FindAll<GameAlphabetCharacterController>();
        return [.. word.Select(Take)];

        Vector2 Take(char wanted)
        {
            GameAlphabetCharacterController letter = letters.First(letter => char.ToUpperInvariant(letter.Character[0]) == char.ToUpperInvariant(wanted));
            letters.Remove(letter);
            return letter.WorldPosition;
        }
    }
}
