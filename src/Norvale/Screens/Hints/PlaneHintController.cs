/*
 * Marks a handful of letters as hinted and then lets a plane fly to each of them. ShowHint asks
 * FindHintCells for the letters, and that method already changes the crossword, so the state is
 * settled before anything is seen. FlyTo only builds the animation, which goes into the game's
 * stream, and the callback is invoked without waiting for it to end. When no letter can be opened,
 * the callback gets false with a count of 0, and no sound or flight starts.
 */
using Kiln;
using Norvale.Data;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services.Animation;
using Norvale.Services.Audio;
using Norvale.Services.Pools;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;

namespace Norvale.Screens;

/// <summary>Opens several letters at once, spread over the words. One plane pays for all that come.</summary>
public sealed class PlaneHintController(GameScreenController gameController) : BaseHintController(gameController)
{
    /// <summary>From one start to the next.</summary>
    private const float PlaneAnimationDelay = 0.1f;

    public override void ShowHint(HintUseResult? onComplete)
    {
        List<CrosswordCharacterController> cells = FindHintCells(GameSettings.Instance.HintsSettings.GetHintSettings(PlayerItem.Plane)!.HintsCountUsedAtTime);
        if (cells.Count == 0)
        {
            onComplete?.Invoke(false, 0, []);
            return;
        }
        // A letter can belong to two words, and two letters can share one, so Distinct keeps a
        // shared word from being reported twice.
        WordInfo[] hintedWords = [.. cells.SelectMany(cell => Crossword.GetWordsInfoByCharacterController(cell, onlyUnguessed: true)).Distinct()];
        AudioController.Instance.PlayAudioAction(AudioActionType.HintPlaneStart);
        FlyTo(cells).AddToStreamParallel(AnimationStreamType.Game);
        onComplete?.Invoke(true, 1, hintedWords);
    }

    /// <summary>At first one letter of each word. They count as open from here on.</summary>
    public List<CrosswordCharacterController> FindHintCells(int hintsCount)
    {
        List<CrosswordCharacterController> found = [];
        CrosswordCharacterController? rewarded = null;
        foreach (WordInfo word in Crossword.Picker.GetRandomHintableWords(check: true))
        {
            if (found.Count >= hintsCount)
            {
                // With the count reached, the rewarded letter is not tried.
                return found;
            }
            int index = word.GetFirstUnguessedCharacterIndex(out int rewardedIndex);
            List<CrosswordCharacterController> cells = Crossword.GetWordCharacterControllers(word);
            if (rewardedIndex >= 0)
            {
                // Overwritten by each later word that has one, so the last rewarded letter seen is
                // the one kept.
                rewarded = cells[rewardedIndex];
            }
            // With index 2, letters 0 and 1 are passed over; if letter 2 is not hintable, letter 3
            // is tried, and so on. A word without such a letter gives nothing.
            if (index >= 0 && cells.Skip(index).FirstOrDefault(static cell => cell.IsHintable) is { } cell)
            {
                Take(cell);
            }
        }
        // A rewarded letter is the last resort when the words gave too few. IsHintable is asked
        // only now, because letters have been taken since it was remembered.
        if (found.Count < hintsCount && rewarded is { IsHintable: true })
        {
            Take(rewarded);
        }
        return found;

        void Take(CrosswordCharacterController cell)
        {
            Crossword.AddHint(cell, silence: false, fromFoundedWord: false);
            found.Add(cell);
        }
    }

    private Sequence FlyTo(List<CrosswordCharacterController> cells)
    {
        MinMaxData width = Crossword.MinMaxWordCornersX();
        Sequence flights = new();
        // Shared by all the flights, so the sounds are numbered 0, 1, 2 in the order of landing,
        // not of starting.
        int landed = 0;
        for (int i = 0; i < cells.Count; i++)
        {
            CrosswordCharacterController cell = cells[i];
            var plane = (GameHintPlaneVfx)VfxPool.Instance.GetPoolItem(VfxType.GameHintPlane, cell, autoRelease: true)!;
            plane.Scale *= cell.ScaleMultiplier;
            // Asked for as a function, so the end point can be read anew if the letter moves
            // during the flight.
            plane.FindEnd = () => cell.WorldCenter;
            // The flights run side by side, each with its own wait: the third plane has i = 2 and
            // starts 0.2 after the first. Within one flight, the letter is shown only after the
            // landing step.
            flights.With(new Sequence()
                .Then(plane.Show(cell.WorldCenter, width, i * PlaneAnimationDelay))
                .Then(() =>
                {
                    AudioController.Instance.PlayAudioAction(AudioActionType.ParachuteFinish, landed++);
                    Crossword.TryPlayWordFinishAnimation(cell);
                })
                .Then(cell.PlayShowHintAnimation(0, animated: true))
                .Then(Crossword.OnCellHintedAnimation(cell, fromHint: true, simply: true)));
        }
        return flights;
    }
}
