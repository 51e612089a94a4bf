using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>The strip above the wheel: the word that is being traced, and what becomes of it.</summary>
public sealed class CurrentWordController : Node
{
    private const string ReleaseCharacterAnimationId = "ReleaseCharacterAnimation";
    private const float FadeTime = 0.2f, ReleaseDelay = 0.3f;
    private const float AcceptTime = 0.3f, CollectTime = 0.5f, CollectStep = 0.1f;

    private readonly Picture _wordBackground = new(Plates.Strip) { Alpha = 0 };
    private readonly Row _charactersContainer = new() { Spacing = 10 };

    public CurrentWordController() => Add(_wordBackground, _charactersContainer);

    public List<CurrentWordCharacterController> Characters { get; } = [];

    /// <summary>In lower case.</summary>
    public string SelectedWord => string.Concat(Characters.Select(static character => character.Character));

    private static GameCharactersPool Pool => GameCharactersPool.Instance;

    public void AppendCharacter(string letter)
    {
        // The word before may still be leaving, and take the background with it.
        _wordBackground.KillTweens();
        Tween.CompleteAll(ReleaseCharacterAnimationId);
        if (_wordBackground.Alpha < 1)
        {
            _wordBackground.FadeTo(1, FadeTime);
        }
        var character = (CurrentWordCharacterController)Pool.GetPoolItem(GameCharacter.CurrentWord, _charactersContainer)!;
        character.Setup(letter);
        Characters.Add(character);
        ResizeBackground();
    }

    public void RemoveCharacter(int index)
    {
        Pool.ReleasePoolItem(Characters[index]);
        Characters.RemoveAt(index);
        ResizeBackground();
    }

    public void RemoveAllCharacters()
    {
        Characters.ForEach(Pool.ReleasePoolItem);
        Empty(0);
    }

    /// <summary>The letters go where they are: shaking when the word does not count.</summary>
    public void ReleaseCharacters(SelectWordResult result)
    {
        Sequence release = new Sequence().WithId(ReleaseCharacterAnimationId);
        foreach (CurrentWordCharacterController character in Characters)
        {
            release.With(character.PlayHideAnimation(result).WhenCompleted(() => Pool.ReleasePoolItem(character)));
        }
        Empty(ReleaseDelay);
    }

    /// <summary>Each letter flies to its cell.</summary>
    /// <param name="onCharacterFound">A letter has landed.</param>
    /// <param name="onWordDelivered">All have.</param>
    public void AcceptWordAnimation(IReadOnlyList<CrosswordCharacterController> cells, Action onCharacterFound, Action onWordDelivered)
    {
        float flightTime = 0;
        LiftCharacters();
        for (int i = 0; i < Characters.Count; i++)
        {
            (CurrentWordCharacterController character, CrosswordCharacterController cell) = (Characters[i], cells[i]);
            Sequence flight = character.PlayAcceptAnimation(cell, AcceptTime);
            flightTime = MathF.Max(flightTime, flight.Duration);
            new Sequence().Then(flight).Then(() =>
            {
                Tween.DelayedCall(0, () => Pool.ReleasePoolItem(character)); // in the next frame, which opens the cell
                onCharacterFound();
                cell.PlayShowCharacterAnimation(0, animated: true);
            });
        }
        Tween.DelayedCall(flightTime, onWordDelivered);
        Empty(0);
    }

    /// <summary>The letters fly to where bonus words are collected, one after another.</summary>
    public Tween CollectBonusWord(Node target, Action onCompleteAction)
    {
        Sequence flight = new Sequence().WhenCompleted(onCompleteAction);
        LiftCharacters();
        for (int i = 0; i < Characters.Count; i++)
        {
            CurrentWordCharacterController character = Characters[i];
            flight.At(i * CollectStep, character.PlayCollectAnimation(target, CollectTime).WhenCompleted(() => Pool.ReleasePoolItem(character)));
        }
        Empty(0);
        return flight;
    }

    /// <summary>Off the strip, which would move the rest together as soon as one letter has left.</summary>
    private void LiftCharacters()
    {
        Vector2[] places = [.. Characters.Select(static character => character.WorldPosition)];
        for (int i = 0; i < places.Length; i++)
        {
            Pool.AddInPlace(Characters[i]);
            Characters[i].WorldPosition = places[i];
        }
    }

    /// <summary>The letters themselves may still be on their way.</summary>
    private void Empty(float delay)
    {
        _wordBackground.FadeTo(0, FadeTime).After(delay);
        Characters.Clear();
    }

    private void ResizeBackground() => _wordBackground.Size = new Vector2(_charactersContainer.Size.X + 64, 64);
}
