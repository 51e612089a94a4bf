/*
 * Shows one letter of the wheel, plain or marked as traced, and is reused through a pool. The pool
 * hooks do nothing; SetupCharacterCell gives a reused cell its letter, parent, place and default
 * look.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Screens;

/// <summary>One letter on the wheel.</summary>
public sealed class GameAlphabetCharacterController : GameCharacterPoolItem
{
    private readonly Picture _backgroundImage = new(Plates.TracedLetter) { Size = new Vector2(84) };
    private readonly Label _characterText = new(Texts.Wheel);

    public GameAlphabetCharacterController() => Add(_backgroundImage, _characterText);

    public enum CharacterState
    {
        Default = 0,

        /// <summary>Part of the word that is being traced.</summary>
        Selected = 1,
        Tutorial = 2,
    }

    public string Character { get; private set; } = "";

    public override object GetKey() => GameCharacter.Alphabet;

    public override void InitializePoolItem()
    {
    }

    public override void ReleasePoolItem()
    {
    }

    public void SetupCharacterCell(string character, Vector2 position, Node parent)
    {
        Character = character;
        _characterText.Text = character.ToUpperInvariant();
        parent.Add(this);
        Position = position;
        // Takes away the traced look that the last use may have left.
        SetState(CharacterState.Default);
    }

    public void SetState(CharacterState state)
    {
        _backgroundImage.Active = state == CharacterState.Selected;
        // Tutorial has no colour of its own here: it looks the same as Default.
        _characterText.Color = state == CharacterState.Selected ? Theme.White : Theme.Ink;
    }
}
