/*
 * Places the letters in a ring, follows the pointer from letter to letter and hands the word over
 * on release. CharacterController reports entered letters to OnCharEnter, which extends the trace
 * or takes its last letter back. OnFrame draws the line while the pointer is held, and otherwise
 * gives the word to the listener and clears the trace. _usedCharacters, _path and the letters in
 * CurrentWordController describe the same trace, so a change to one needs the same change to the
 * others.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>The letter wheel.</summary>
public sealed class GameAlphabetController : Node, IGameCharacterListener
{
    private const int MaxCharacters = 7;

    private readonly Line _pathDrawer = new() { Color = Theme.Coral, Width = 16 };
    private readonly Node _characterContainer = new();
    private readonly List<GameAlphabetCharacterController> _characters = [];
    private readonly List<GameAlphabetCharacterController> _usedCharacters = [];
    private readonly List<Vector2> _path = [];

    public GameAlphabetController()
    {
        Size = new Vector2(400);
        Add(new Picture(Plates.Wheel) { Anchor = Anchor.Fill }, CharacterController, _pathDrawer, _characterContainer);
    }

    public required CurrentWordController CurrentWordController { get; init; }

    public CombineCharacterController CharacterController { get; } = new() { Anchor = Anchor.Fill };

    public IGameAlphabetListener? GameAlphabetListener { get; set; }

    public void Setup(GameScreenController gameScreen, char[] characters)
    {
        _characters.ForEach(GameCharactersPool.Instance.ReleasePoolItem);
        _characters.Clear();
        int missing = MaxCharacters - characters.Length;
        // For 5 letters 2 are missing, which gives a scale of 1.15 and a radius of 140; 7 letters
        // keep 1 and 146.
        float scale = 1 + 0.075f * missing, radius = 146 - 3 * missing;
        for (int i = 0; i < characters.Length; i++)
        {
            var character = (GameAlphabetCharacterController)GameCharactersPool.Instance.GetPoolItem(GameCharacter.Alphabet)!;
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / characters.Length);
            character.SetupCharacterCell(characters[i].ToString(), new Vector2(sin, cos) * radius, _characterContainer);
            character.Scale = new Vector2(scale);
            _characters.Add(character);
        }
        // Needs the letters in place, because it copies their positions.
        CharacterController.Setup(this, _characters, radius, scale);
        CharacterController.IsInteractable = true;
    }

    public void ShuffleCharacters(Action onComplete)
    {
        CharacterController.IsInteractable = false;
        Vector2[] places = [.. _characters.Select(static character => character.Position)];
        Move(static _ => Vector2.Zero).Completed = () =>
        {
            // Shuffling the list in place may give an index another letter, while places keeps its
            // order, so the wheel's sectors still match the list.
            Host.Current.Random.Shuffle(CollectionsMarshal.AsSpan(_characters));
            Move(i => places[i]).Completed = () =>
            {
                // Radius and scale are read back from the letters, as each place lies at the same
                // distance from the middle and each letter has the same scale. This needs at least
                // one letter.
                CharacterController.Setup(this, _characters, places[0].Length(), _characters[0].Scale.X);
                CharacterController.IsInteractable = true;
                onComplete();
            };
        };
    }

    public GameAlphabetCharacterController OnCharEnter(GameAlphabetCharacterController character)
    {
        int place = _usedCharacters.IndexOf(character);
        // After A, B, C, entering B takes C back. Without place >= 0 a second letter would match
        // too, since -1 equals 1 - 2.
        if (place >= 0 && place == _usedCharacters.Count - 2)
        {
            _usedCharacters[^1].SetState(GameAlphabetCharacterController.CharacterState.Default);
            _usedCharacters.RemoveAt(_usedCharacters.Count - 1);
            _path.RemoveAt(_path.Count - 1);
            // The last cell is already gone, so the count is now the index of the removed letter:
            // 2 after a third one.
            CurrentWordController.RemoveCharacter(_usedCharacters.Count);
            AudioController.Instance.PlayAudioAction(AudioActionType.UnselectCharacter, _usedCharacters.Count - 1);
        }
        else if (place < 0)
        {
            character.SetState(GameAlphabetCharacterController.CharacterState.Selected);
            _usedCharacters.Add(character);
            _path.Add(character.WorldPosition);
            CurrentWordController.AppendCharacter(character.Character);
            AudioController.Instance.PlayAudioAction(AudioActionType.SelectCharacter, _usedCharacters.Count - 1);
        }
        return character;
    }

    protected override void OnFrame(float seconds)
    {
        Pointer pointer = Host.Current.Pointer;
        if (pointer.IsHeld)
        {
            DrawPath(pointer.Position);
            return;
        }
        if (CurrentWordController.Characters.Count > 0)
        {
            // The listener takes the letters off the strip; if they stayed, the next frame would
            // hand the word over again.
            GameAlphabetListener?.OnWordSelected(CurrentWordController);
        }
        ClearPath();
    }

    private void ClearPath()
    {
        if (_usedCharacters.Count == 0)
        {
            return;
        }
        _usedCharacters.ForEach(static character => character.SetState(GameAlphabetCharacterController.CharacterState.Default));
        _usedCharacters.Clear();
        _path.Clear();
        _pathDrawer.Follow([]);
    }

    private void DrawPath(Vector2 pointer)
    {
        if (_path.Count > 0)
        {
            // The pointer is the line's end for this frame only and is removed below, so _path
            // keeps one point per letter.
            _path.Add(pointer);
            _pathDrawer.Follow(CollectionsMarshal.AsSpan(_path));
            _path.RemoveAt(_path.Count - 1);
        }
    }

    private Sequence Move(Func<int, Vector2> goal)
    {
        Sequence move = new();
        for (int i = 0; i < _characters.Count; i++)
        {
            move.With(_characters[i].MoveTo(goal(i), 0.3f));
        }
        return move;
    }
}
