/*
 * Performs random actions on a running game and checks at intervals that it can still be played.
 * Act() chooses a touch, a key, a pause, a resize, a word or a button, and a random number of
 * frames follows. If the game has quit, it is restarted up to 29 hours later and the run goes on.
 * After every fiftieth action a SensiblePlayer must find a word, or its timeout fails the test.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Tutorials;

namespace Norvale.Tests;

/// <summary>Somebody who touches anything at any moment. Whatever comes of it, a sensible player could go on from there.</summary>
public sealed class RandomPlayerTests
{
    [Theory]
    [InlineData(1, 300)]
    [InlineData(4, 300)]
    [InlineData(23, 600)]
    [InlineData(60, 600)]
    public void FindsNoLock(int level, int actions)
    {
        StartedGame game = new(prepare: () => StartedGame.BeAt(level));
        // The level is also the seed, so each case draws the same numbers in every run.
        Random random = new(level);
        try
        {
            for (int i = 1; i <= actions; i++)
            {
                Act(game.Host, random);
                // The inner draw sets the upper bound, from 1 to 59, so short waits are more
                // frequent than long ones. At least one frame passes, since Next(1, 1) gives 1.
                game.Host.Step(random.Next(1, random.Next(1, 60)));
                if (game.Host.HasQuit)
                {
                    game = new StartedGame(game.Host.Restart(TimeSpan.FromHours(random.Next(30))));
                }
                if (i % 50 == 0)
                {
                    new SensiblePlayer(game.Host).FindAWord();
                }
            }
        }
        finally
        {
            // The variable may hold a restarted game by now, which is why a using declaration
            // would not do.
            game.Dispose();
        }
    }

    private static void Act(HeadlessHost host, Random random)
    {
        // Scales both axes from -1..1 to half the stage. A draw of 0.75 becomes 0.5, which is 200
        // on a stage 800 wide.
        Vector2 half = host.Stage.WorldBounds.Size / 2, place = new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * half;
        List<Button> buttons = [.. host.Stage.FindAll<Button>().Where(static button => button.IsLive)];
        switch (random.Next(12))
        {
            case 0:
                host.Press(place);
                host.Release(place);
                break;
            case 1:
                host.Press(place);
                host.Step(random.Next(20));
                host.Drag(-place);
                host.Release(-place);
                break;
            case 2:
                host.Keyboard.Post(Key.Back);
                break;
            case 3:
                host.SetPaused(true);
                host.Step(random.Next(5));
                host.SetPaused(false);
                break;
            case 4:
                host.SetFocused(!host.HasFocus);
                host.Resize(new Vector2(random.Next(300, 1600), random.Next(400, 1400)));
                break;
            // Kinds 5 to 7 trace a word while a level is shown, even one already guessed.
            // Otherwise they fall through to the buttons, like 8 to 11.
            case < 8 when Player.Screen is { IsLive: true, LevelInfo.Words: { } words }:
                TryTrace(host, words[random.Next(words.Count)].Word);
                break;
            case var kind when buttons.Count > 0:
                Button button = buttons[random.Next(buttons.Count)];
                host.Tap(button);
                // Even kinds tap the same button again a few frames later, though it may have gone
                // or be covered by then.
                if (kind % 2 == 0)
                {
                    host.Step(random.Next(1, 12));
                    host.Tap(button);
                }
                break;
        }
    }

    private static void TryTrace(HeadlessHost host, string word)
    {
        // The letters can be out of use while the screen itself is live.
        if (Player.Screen.AlphabetController.IsLive)
        {
            new Player(host).Enter(word);
        }
    }
}
