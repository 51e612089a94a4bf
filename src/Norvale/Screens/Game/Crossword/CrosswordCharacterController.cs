using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using QuenMark.Utils;
using SkiaSharp;

namespace Norvale.Screens;

/// <summary>One cell of the crossword: its letter, whether that shows, and what mechanics have put on it.</summary>
public partial class CrosswordCharacterController : GameCharacterPoolItem
{
    /// <summary>Effects are drawn for cells of this size.</summary>
    public const float OriginalSize = 70;

    private readonly Picture _backgroundImage = new() { Anchor = Anchor.Fill };
    private readonly Picture _highlightImage = new(Plates.LastWordFrame)
    {
        Anchor = Anchor.Fill,
        LowerLeftOffset = new Vector2(-4),
        UpperRightOffset = new Vector2(4),
    };

    private readonly Label _characterText = new(Texts.Cell(0, Theme.White));
    private readonly Button _contentView;
    private SKColor _openLetterColor = Theme.White;
    private float _lockedAlpha = 1;

    public CrosswordCharacterController()
    {
        _contentView = new Button { Anchor = Anchor.Fill, Active = false, Children = { _backgroundImage, _highlightImage, _characterText } };
        _contentView.Clicked += OnClick;
        Add(_contentView);
    }

    public enum CharacterState
    {
        /// <summary>The letter is hidden.</summary>
        Default = 0,
        Found = 1,

        /// <summary>A hint has opened it, or it was open when the player came back.</summary>
        Hinted = 2,
    }

    public event Action<CrosswordCharacterController>? Click;

    /// <summary>Comes with the reveal before any of that has run, so that a listener can add to it.</summary>
    public event Action<CrosswordCharacterController, Tween>? Hinted;

    /// <summary>Like <see cref="Hinted"/>.</summary>
    public event Action<CrosswordCharacterController, Tween>? Found;

    public event Action<CrosswordCharacterController>? MechanicsUpdate;

    /// <summary>Empty where no word is.</summary>
    public string Character { get; private set; } = "";

    /// <summary>The letter, once it is open.</summary>
    public string ShownCharacter => _characterText.Text;

    public CharacterState State { get; private set; }

    /// <summary>A hint has asked for a reveal that has not begun yet.</summary>
    public bool Animated { get; private set; }

    /// <summary>The face of an open cell, which has the colors of the stage.</summary>
    public Art OpenCell { get; set; } = Plates.FoundCell;

    /// <summary>How letters are written in cells of this size.</summary>
    public TextStyle CharacterStyle
    {
        set
        {
            SKColor color = _characterText.Color;
            _characterText.Style = value;
            _characterText.Color = color;
        }
    }

    /// <summary>For effects that leave from a cell.</summary>
    public float ScaleMultiplier => Size.X / OriginalSize;

    public bool IsHintable => Character.Length > 0 && State == CharacterState.Default;

    public override object GetKey() => GameCharacter.Crossword;

    public override void InitializePoolItem()
    {
        SwitchHighlighting(false);
        ActivateByRewardCell = false;
    }

    public override void ReleasePoolItem()
    {
        Click = null;
        Hinted = Found = null;
        MechanicsUpdate = null;
        _reveals.ToList().ForEach(static reveal => reveal.Kill());
        _cellRewardedButton?.SwitchView(true);
        _cellRewardedButton?.Active = false;
    }

    public virtual void Setup(string character)
    {
        _contentView.Active = character.Length > 0;
        _characterText.Text = "";
        (State, Character) = (CharacterState.Default, character);
        SetState();
        HideMechanicsViews();
        UpdateMechanics(CrosswordMechanics.None, withAnimation: false);
        SetupPalette();
    }

    public void SetupPalette()
    {
        PaletteItem palette = PaletteFinder.FindPalette();
        _highlightImage.Color = palette.ColorFrameLastWord.ToColor();
        _cellRewardedButton?.UpdateHighlightColor(_highlightImage.Color);
        _openLetterColor = palette.ColorOfLettersOnOpenCells.ToColor();
        _lockedAlpha = palette.TransparencyOfLockedCells;
        SetState();
    }

    /// <summary>Takes the look of its state.</summary>
    public void SetState()
    {
        if (State != CharacterState.Default)
        {
            SwitchHighlighting(false);
        }
        _backgroundImage.Alpha = State == CharacterState.Default ? _lockedAlpha : 1;
        _backgroundImage.Art = State switch
        {
            CharacterState.Found => OpenCell,
            CharacterState.Hinted => Plates.HintedCell,
            _ => Plates.EmptyCell,
        };
        _characterText.Color = State == CharacterState.Hinted ? Theme.HintedLetter : _openLetterColor;
    }

    /// <summary>The frame that draws attention to the last word.</summary>
    public void SwitchHighlighting(bool isOn) => _highlightImage.Active = isOn;

    public void OnClick() => Click?.Invoke(this);
}
