/*
 * Lays the letters out in a ring and turns one press of the pointer into one word. Setup takes
 * cells from the pool and hands them to CharacterController, which calls OnCharEnter when the
 * pointer enters a letter; that adds the letter to the trace or takes the last one back. OnFrame
 * draws the line while the pointer is held and, once it is let go, passes the word on through
 * ReleaseWord. The traced cells and the letters in CurrentWordController have to stay in step,
 * since StepBack removes from both by the same index. Code that rearranges the letters must call
 * ListenToPointer afterwards.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Audio;
using Norvale.Services.Pools;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>The letter wheel: the only way to enter a word. A word ends when the pointer is let go.</summary>
public sealed class GameAlphabetController : Node, IGameCharacterListener
{
    private const int MaxCharacters = 7;
    private const float ScaleMultiplier = 0.075f, Offset = 3, ShuffleTime = 0.3f;

    /// <summary>The first letter of a full wheel, from the middle.</summary>
    private static readonly Vector2 InitCharacterVector = new(0, 146);

    private readonly UIPathDrawer _uiPathDrawer = new();
    private readonly Node _characterContainer = new();
    private readonly List<GameAlphabetCharacterController> _characters = [];
    private readonly List<GameAlphabetCharacterController> _usedCharacters = [];
    private readonly List<Vector2> _path = [];
    private GameScreenController _gameScreenController = null!;
    private string _forcedTutorialWord = "";
    private (string? Word, bool WithTrail, bool IsDark) _tutorial;
    private (Vector2 Place, Vector2 Scale) _tutorialPlace;

    /// <summary>The word that this press traced was dropped. What the same movement still touches is no word of its own.</summary>
    private bool _isPressSpent;

    public GameAlphabetController()
    {
        Size = new Vector2(400);
        Add(
            ComboController.ComboView,
            new Picture(Plates.Wheel) { Anchor = Anchor.Fill },
            CharacterController,
            _uiPathDrawer,
            TutorialCursor.Trail,
            _characterContainer,
            TutorialCursor,
            ComboController);
    }

    public event Action<string>? OnWordSelected;

    public event Action? OnShuffleAnimationEnd;

    public required CurrentWordController CurrentWordController { get; init; }

    public CombineCharacterController CharacterController { get; } = new() { Anchor = Anchor.Fill };

    public TutorialCursor TutorialCursor { get; } = new();

    public ComboController ComboController { get; } = new() { Position = new Vector2(0, 276) };

    public IGameAlphabetListener? GameAlphabetListener { get; set; }

    /// <summary>Fewer letters are larger.</summary>
    private float CharacterScale => 1 + ScaleMultiplier * MissingCharacters;

    private Vector2 CharacterPosition => InitCharacterVector - new Vector2(0, Offset * MissingCharacters);

    /// <summary>
    /// With 5 letters 2 are missing: the scale is 1.15 and the radius 146 - 6 = 140. More than 7
    /// letters would make it negative, and so the letters smaller and the ring wider.
    /// </summary>
    private int MissingCharacters => MaxCharacters - _characters.Count;

    public void Setup(GameScreenController gameScreen, char[] characters)
    {
        _gameScreenController = gameScreen;
        _characters.ForEach(GameCharactersPool.Instance.ReleasePoolItem);
        _characters.Clear();
        _uiPathDrawer.ClearPath();
        _usedCharacters.Clear();
        _forcedTutorialWord = "";
        TutorialCursor.Initialize();
        // The list is filled before any cell is placed, because scale and radius depend on its
        // count. In a single loop the first letter would be sized as if six were missing, at 1.45.
        foreach (char _ in characters)
        {
            _characters.Add((GameAlphabetCharacterController)GameCharactersPool.Instance.GetPoolItem(GameCharacter.Alphabet)!);
        }
        for (int i = 0; i < characters.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / characters.Length);
            // Letter 0 stands at (0, radius), and the angle grows towards positive X, as it does
            // in IsPointerOnSector, so letter i lies in sector i.
            _characters[i].SetupCharacterCell(characters[i].ToString(), new Vector2(sin, cos) * CharacterPosition.Y, _characterContainer);
            _characters[i].Scale = new Vector2(CharacterScale);
        }
        ListenToPointer();
        SetupPalette();
    }

    public void SetupPalette() => _uiPathDrawer.LineRenderer.Color = PaletteFinder.FindPalette().ColorOfLettersOnCircle.ToColor();

    /// <summary>Nothing else than this word can be entered until it was.</summary>
    public void ForceToOpenWord(string word) => _forcedTutorialWord = word;

    /// <summary>Nobody judges what is being traced, and the wheel takes nothing until the next press.</summary>
    public void UnselectWord()
    {
        // Set only while the pointer is held: the rest of that press is ignored until OnFrame sees
        // it let go.
        _isPressSpent = Host.Current.Pointer.IsHeld;
        if (CurrentWordController.Characters.Count > 0)
        {
            CurrentWordController.RemoveAllCharacters();
        }
        ClearPath();
    }

    public void ShuffleCharacters(Action onComplete)
    {
        CharacterController.IsInteractable = false;
        TutorialCursor.Disable();
        ClearPath();
        // Copied before the letters move, since afterwards they all stand in the middle.
        Vector2[] places = [.. _characters.Select(static character => character.Position)];
        Move(static _ => Vector2.Zero).Completed = () =>
        {
            Host.Current.Random.Shuffle(CollectionsMarshal.AsSpan(_characters));
            // The list has its new order by now, so place i may go to another letter, but index i
            // keeps its sector. If A, B, C became C, A, B, then C moves to the place where A
            // stood.
            Move(i => places[i]).Completed = () =>
            {
                onComplete();
                OnShuffleAnimationEnd?.Invoke();
                ListenToPointer();
            };
        };
    }

    /// <summary>Traces a word by a hand. Null when the letters do not give it.</summary>
    public List<GameAlphabetCharacterController>? ShowTutorial(string? hintWord, bool withTrail, bool darkTrail)
    {
        List<GameAlphabetCharacterController> chosen = [];
        foreach (char letter in hintWord ?? "")
        {
            // Each cell serves once, so a word with a double letter needs two such cells.
            if (_characters.Find(character => !chosen.Contains(character) && IsLetter(character, letter)) is { } found)
            {
                chosen.Add(found);
            }
        }
        if (chosen.Count < 2)
        {
            TutorialCursor.Disable();
            return null;
        }
        (_tutorial, _tutorialPlace) = ((hintWord, withTrail, darkTrail), (WorldPosition, WorldScale));
        // DoPath starts from where the hand is, so the hand has to stand on the first letter
        // before the call.
        TutorialCursor.WorldPosition = chosen[0].WorldPosition;
        Vector2[] path = [.. chosen.Skip(1).Select(static character => character.WorldPosition)];
        TutorialCursor.DoPath(path, path.Length, withTrail, darkTrail, loops: -1, Ease.InOutCubic);
        return chosen;
    }

    public void HideTutorial() => TutorialCursor.Disable();

    public GameAlphabetCharacterController OnCharEnter(GameAlphabetCharacterController character)
    {
        int place = _usedCharacters.IndexOf(character);
        if (!Host.Current.Pointer.IsHeld || _isPressSpent)
        {
            return character;
        }
        // With C, A, T traced, entering A (index 1 = 3 - 2) takes T back; entering C or T again
        // does nothing. The check for place >= 0 matters after one letter: count - 2 is then -1,
        // the same value that IndexOf gives for a new letter.
        if (place >= 0 && place == _usedCharacters.Count - 2)
        {
            StepBack();
        }
        else if (place < 0)
        {
            Select(character);
        }
        return character;
    }

    protected override void OnFrame(float seconds)
    {
        if (TutorialCursor.Active && _tutorialPlace != (WorldPosition, WorldScale))
        {
            ShowTutorial(_tutorial.Word, _tutorial.WithTrail, _tutorial.IsDark); // the window has changed its shape
        }
        Pointer pointer = Host.Current.Pointer;
        // Runs before the release is handled, so a word cut off by a dialog is dropped instead of
        // judged, even if the pointer is let go in the same frame.
        if (!IsOpenToInput)
        {
            UnselectWord(); // a dialog lies over it
        }
        if (pointer.IsHeld)
        {
            DrawPath(pointer.Position);
            return;
        }
        _isPressSpent = false;
        // Both ways through ReleaseWord have to leave the strip empty, or the next frame without a
        // press would release the same word again.
        if (GameAlphabetListener is not null && CurrentWordController.Characters.Count > 0)
        {
            ReleaseWord(GameAlphabetListener, CurrentWordController.SelectedWord);
        }
        ClearPath();
    }

    private static bool IsLetter(GameAlphabetCharacterController character, char letter) =>
        character.Character.Length == 1 && char.ToUpperInvariant(character.Character[0]) == char.ToUpperInvariant(letter);

    private void ReleaseWord(IGameAlphabetListener listener, string word)
    {
        if (_forcedTutorialWord.Length == 0 || _forcedTutorialWord == word)
        {
            // Cleared before the listener is called, so that a word forced from inside that call
            // is kept.
            _forcedTutorialWord = "";
            listener.OnWordSelected(CurrentWordController);
        }
        else
        {
            CurrentWordController.ReleaseCharacters(SelectWordResult.Wrong);
            AudioController.Instance.PlayAudioAction(AudioActionType.WordFailed);
            _gameScreenController.CallEventOnWordSelectedCallback(word, SelectWordResult.Wrong);
        }
        OnWordSelected?.Invoke(word);
    }

    private void Select(GameAlphabetCharacterController character)
    {
        TutorialCursor.Disable();
        character.PlaySelectAnimation();
        _usedCharacters.Add(character);
        ComboController.HideEncouragingWord();
        CurrentWordController.AppendCharacter(character.Character);
        AudioController.Instance.PlayAudioAction(AudioActionType.SelectCharacter, _usedCharacters.Count - 1);
    }

    private void StepBack()
    {
        int last = _usedCharacters.Count - 1;
        _usedCharacters[last].PlayUnselectAnimation();
        _usedCharacters.RemoveAt(last);
        CurrentWordController.RemoveCharacter(last);
        // last - 1 is the index of the letter that is now the end of the word, the same number it
        // was selected with.
        AudioController.Instance.PlayAudioAction(AudioActionType.UnselectCharacter, last - 1);
    }

    /// <summary>The letters may have moved with the window.</summary>
    private void DrawPath(Vector2 pointer)
    {
        if (_usedCharacters.Count > 0)
        {
            _path.Clear();
            foreach (GameAlphabetCharacterController character in _usedCharacters)
            {
                _path.Add(character.WorldPosition);
            }
            _uiPathDrawer.UpdatePath(_path, pointer);
        }
    }

    private void ClearPath()
    {
        // OnFrame comes here in each frame without a press, so an empty trace returns at once.
        if (_usedCharacters.Count == 0)
        {
            return;
        }
        _usedCharacters.ForEach(static character => character.PlayUnselectAnimation());
        _usedCharacters.Clear();
        _uiPathDrawer.ClearPath();
    }

    private void ListenToPointer()
    {
        // CharacterController copies the letters' positions at this call and does not follow them
        // later.
        CharacterController.Setup(this, _characters, CharacterPosition.Y, CharacterScale);
        CharacterController.IsInteractable = true;
    }

    private Sequence Move(Func<int, Vector2> goal)
    {
        Sequence move = new();
        for (int i = 0; i < _characters.Count; i++)
        {
            // The goal is read by index now, not when the tween runs, so the list must already be
            // in its final order.
            move.With(_characters[i].MoveTo(goal(i), ShuffleTime));
        }
        return move;
    }
}
