/*
 * Shows one letter of the wheel and switches its look between resting, traced and tutorial.
 * SetupCharacterCell prepares a cell taken from the pool; after that the traced look is a
 * temporary state laid over a stored default. PlaySelectAnimation sets the look without touching
 * that default, and ResetAnimations goes back to it, so a cell marked for a tutorial gets its
 * tutorial colour back after being traced.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>One letter on the wheel.</summary>
public sealed class GameAlphabetCharacterController : GameCharacterPoolItem
{
    private readonly Picture _backgroundImage = new(Plates.TracedLetter) { Size = new Vector2(84) };
    private readonly Label _characterText = new(Texts.Wheel);
    private readonly Node _contentPanel;
    private CharacterState _defaultState;
    private Node? _baseParent;

    public GameAlphabetCharacterController() => Add(_contentPanel = new Node { Children = { _backgroundImage, _characterText } });

    public enum CharacterState
    {
        Default = 0,

        /// <summary>Part of the word that is being traced.</summary>
        Selected = 1,
        Tutorial = 2,
    }

    public bool IsSelected { get; private set; }

    public string Character { get; private set; } = "";

    public override object GetKey() => GameCharacter.Alphabet;

    public void SetupCharacterCell(string character, Vector2 position, Node parent)
    {
        // Kept so that SetParent(null) can find the way home after the letter was lent out.
        _baseParent = parent;
        Character = character;
        IsSelected = false;
        _characterText.Text = character.ToUpperInvariant();
        // A pooled cell may still carry the default and the look of its last use, so both are set
        // anew.
        SetDefaultState(CharacterState.Default);
        parent.Add(this);
        Position = position;
        Active = true;
        SetupPalette();
    }

    public void SetState(CharacterState state)
    {
        _backgroundImage.Active = state == CharacterState.Selected;
        _characterText.Color = state switch
        {
            CharacterState.Selected => Theme.White,
            CharacterState.Tutorial => Theme.Coral,
            _ => Theme.Ink,
        };
    }

    public void SetDefaultState(CharacterState state)
    {
        _defaultState = state;
        SetState(state);
    }

    public void ResetAnimations()
    {
        // Running tweens go first; otherwise they could go on changing the scale that is set
        // below.
        _contentPanel.KillTweens();
        _backgroundImage.KillTweens();
        _contentPanel.Scale = Vector2.One;
        SetState(_defaultState);
    }

    public void PlaySelectAnimation()
    {
        ResetAnimations();
        SetState(CharacterState.Selected);
    }

    public void PlayUnselectAnimation() => ResetAnimations();

    public void SetupPalette() => _backgroundImage.Color = PaletteFinder.FindPalette().ColorOfLettersOnCircle.ToColor();

    /// <summary>Lends the letter to another parent; null brings it back to the wheel.</summary>
    public void SetParent(Node? parent) => (parent ?? _baseParent)?.AddInPlace(this);
}
