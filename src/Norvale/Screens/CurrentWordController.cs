/*
 * Holds the letters of the traced word and sends them off by one of several ways: plain removal, a
 * fade, a flight to the crossword or a flight to the bonus target. Letters come from the shared
 * pool, and each way out must give them back. The list is emptied as soon as an animation starts,
 * so a new word can begin while old letters are still moving.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>The strip above the wheel: the word that is being traced, and what becomes of it.</summary>
public sealed class CurrentWordController : Node
{
    private const string ReleaseCharacterAnimationId = "ReleaseCharacterAnimation";
    private const float FlightTime = 0.3f, BonusFlightTime = 0.5f, BonusFlightStep = 0.1f;

    private readonly Picture _wordBackground = new(Plates.Strip) { Alpha = 0 };
    private readonly Row _charactersContainer = new() { Spacing = 10 };

    public CurrentWordController() => Add(_wordBackground, _charactersContainer);

    public List<CurrentWordCharacterController> Characters { get; } = [];

    /// <summary>In lower case.</summary>
    public string SelectedWord => string.Concat(Characters.Select(static character => character.Character));

    private static GameCharactersPool Pool => GameCharactersPool.Instance;

    public void AppendCharacter(string letter)
    {
        // Empty may have left a fade-out waiting or running, which would hide the strip under the
        // new word.
        _wordBackground.KillTweens();
        _wordBackground.FadeTo(1, 0.2f);
        // Letters of the last word may still be fading in the row; finishing them now gives them
        // back to the pool before the next is taken.
        Tween.CompleteAll(ReleaseCharacterAnimationId);
        var character = (CurrentWordCharacterController)Pool.GetPoolItem(GameCharacter.CurrentWord, _charactersContainer)!;
        character.Setup(letter);
        Characters.Add(character);
        ResizeBackground();
    }

    public void RemoveCharacter(int index)
    {
        // Released before the list forgets it, since the index is the only way to it here.
        Pool.ReleasePoolItem(Characters[index]);
        Characters.RemoveAt(index);
        ResizeBackground();
    }

    public void RemoveAllCharacters()
    {
        Characters.ForEach(Pool.ReleasePoolItem);
        Empty(0);
    }

    /// <summary>The letters go: shaking when the word was refused.</summary>
    public void ReleaseCharacters(SelectWordResult result)
    {
        Sequence release = new Sequence().WithId(ReleaseCharacterAnimationId);
        foreach (CurrentWordCharacterController character in Characters)
        {
            // Each letter returns to the pool after its own fade, not when the list is cleared
            // below.
            release.With(character.PlayHideAnimation(result).WhenCompleted(() => Pool.ReleasePoolItem(character)));
        }
        // The background waits for as long as an accepted letter takes to fade.
        Empty(0.3f);
    }

    /// <summary>Each letter flies to its cell.</summary>
    /// <param name="onCharacterFound">A letter has landed.</param>
    /// <param name="onWordDelivered">All have.</param>
    public void AcceptWordAnimation(IReadOnlyList<CrosswordCharacterController> cells, Action onCharacterFound, Action onWordDelivered)
    {
        // Needs at least as many cells as letters, in the order of the word.
        for (int i = 0; i < Characters.Count; i++)
        {
            (CurrentWordCharacterController character, CrosswordCharacterController cell) = (Characters[i], cells[i]);
            Pool.AddInPlace(character);
            // The letter shrinks or grows with the cell: one 35 high gives a scale of 0.5.
            new Sequence { Ease = Ease.InQuad }
                .Then(character.FlyTo(cell.WorldCenter, FlightTime))
                .With(character.ScaleTo(cell.Size.Y / 70, FlightTime))
                .Then(() =>
                {
                    // The flying letter goes at the moment the cell starts to show its own.
                    Pool.ReleasePoolItem(character);
                    onCharacterFound();
                    cell.PlayShowCharacterAnimation(0, animated: true);
                });
        }
        // Timed by the flight length that all letters share, not by counting landings, so it is
        // called once for a word of any length.
        Tween.DelayedCall(FlightTime, onWordDelivered);
        Empty(0);
    }

    /// <summary>The letters fly to where bonus words are collected.</summary>
    public Tween CollectBonusWord(Node target, Action onCompleteAction)
    {
        Sequence flight = new Sequence().WhenCompleted(onCompleteAction);
        for (int i = 0; i < Characters.Count; i++)
        {
            CurrentWordCharacterController character = Characters[i];
            Pool.AddInPlace(character);
            // Starts are staggered: with five letters the last leaves at 0.4 seconds and arrives
            // at 0.9, which ends the whole flight.
            flight.At(i * BonusFlightStep, new Sequence { Ease = Ease.InQuad }
                .Then(character.FlyTo(target.WorldCenter, BonusFlightTime))
                .With(character.FadeTo(0, BonusFlightTime, Ease.InCubic))
                .WhenCompleted(() => Pool.ReleasePoolItem(character)));
        }
        Empty(0);
        return flight;
    }

    /// <summary>
    /// Clears the list without releasing anything, so callers must first release the letters or tie
    /// their release to an animation. The background keeps its last width while it fades.
    /// </summary>
    private void Empty(float delay)
    {
        _wordBackground.FadeTo(0, 0.2f).After(delay);
        Characters.Clear();
    }

    private void ResizeBackground() => _wordBackground.Size = new Vector2(_charactersContainer.Size.X + 64, 64);
}
