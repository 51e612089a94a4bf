using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Kiln;
using Norvale.Services.Audio;

namespace Norvale.Looks;

/// <summary>
/// The game's button: a face over a darker edge, into which it sinks. Three ways to be out of reach: switched off with
/// <see cref="Button.IsInteractable"/> (not now), <see cref="IsLocked"/> (not yet), or simply not there.
/// </summary>
public class PushButton : Button
{
    /// <summary>What is left of the edge below a pressed face.</summary>
    public const float PressedEdge = 2;

    private static readonly Tweenable<PushButton, float> TweenableSink = Tweenable.Of<PushButton>(button => button._sink, (button, value) => button.Sink(value));

    private readonly float? _radius;
    private readonly float _edgeHeight;
    private readonly Picture _lock = new(Assets.Icon("lock", 54)) { Active = false };
    private readonly Picture _cover = new() { Anchor = Anchor.Fill, Active = false };
    private readonly ButtonFaces _offFaces;
    private ButtonFaces _faces;
    private Tween? _motion;
    private float _sink;

    public PushButton(Tone tone, Vector2 size, float? radius, float edgeHeight)
    {
        (_radius, _edgeHeight, Size) = (radius, edgeHeight, size);
        _offFaces = ButtonFaces.For(Tone.Off, radius, edgeHeight);
        Content = new Row { Anchor = Anchor.Fill, Padding = new Insets(MathF.Min(28, size.X / 10), 4) };
        Front = new Node { Anchor = Anchor.Fill, LowerLeftOffset = new Vector2(0, edgeHeight), Children = { _cover, Content, _lock } };
        _cover.LowerLeftOffset = new Vector2(0, -edgeHeight);
        Add(Front);
        Tone = tone;
    }

    /// <summary>The player pressed it while it was locked. Say why.</summary>
    public event Action? Refused;

    public Tone Tone
    {
        get;
        [MemberNotNull(nameof(_faces))]
        set
        {
            field = value;
            _faces = ButtonFaces.For(value, _radius, _edgeHeight);
            ShowState();
        }
    }

    /// <summary>Heard unless a listener plays another click.</summary>
    public AudioActionType ClickSound { get; init; } = AudioActionType.ButtonClickInDialogs;

    /// <summary>Everything that sinks with the face: also badges.</summary>
    public Node Front { get; }

    /// <summary>Icon and text, side by side in the middle.</summary>
    public Row Content { get; }

    public Picture? Icon
    {
        get;
        init
        {
            field = value;
            if (value is not null)
            {
                Content.Add(value);
            }
        }
    }

    public Label? Caption
    {
        get;
        init
        {
            field = value;
            Content.Add(value!);
            ShowState();
        }
    }

    /// <summary>A picture in place of the face and its edge.</summary>
    public Art? Cover
    {
        get => _cover.Art;
        set => (_cover.Art, _cover.Active) = (value, value is not null);
    }

    /// <summary>Shows a lock instead of its content. A press only shakes it.</summary>
    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>Looks switched off but still answers a press, to explain why.</summary>
    public bool LooksOff
    {
        get;
        set
        {
            if (Set(ref field, value))
            {
                ShowState();
            }
        }
    }

    protected override Art? CurrentFace => (IsOff || IsLocked ? _offFaces : _faces) is var faces && _sink < 1 ? faces.Rest : faces.Pressed;

    protected bool IsOff => !IsInteractable || LooksOff;

    public override void Click()
    {
        if (!IsInteractable)
        {
            return;
        }
        if (!IsLocked)
        {
            OnClickSound.Around(base.Click, ClickSound);
            return;
        }
        _lock.KillTweens();
        _lock.Position = Vector2.Zero;
        _lock.PunchPosition(new Vector2(10, 0), 0.4f, vibrato: 6);
        Refused?.Invoke();
    }

    protected override void OnLookChanged()
    {
        ShowState();
        _motion?.Kill();
        if (IsLive)
        {
            _motion = IsDown
                ? this.TweenTo(TweenableSink, 1, Theme.PressTime, Theme.PressEase)
                : this.TweenTo(TweenableSink, 0, Theme.ReleaseTime, Theme.ReleaseEase);
            _motion.IgnoresTimeScale = true;
        }
        else
        {
            Sink(IsDown ? 1 : 0);
        }
    }

    protected override void Draw(Pen pen)
    {
        if (_sink is 0 or 1)
        {
            base.Draw(pen);
            return;
        }
        float sunk = _sink * (_edgeHeight - PressedEdge);
        pen.DrawResizing(_faces.MovingEdge, new Box(Bounds.Min, Size - new Vector2(0, sunk)));
        pen.DrawResizing(_faces.MovingFace, new Box(Bounds.Min + new Vector2(0, _edgeHeight - sunk), Size - new Vector2(0, _edgeHeight)));
    }

    private void Sink(float sink)
    {
        Front.Position -= new Vector2(0, (sink - _sink) * (_edgeHeight - PressedEdge));
        Set(ref _sink, sink);
    }

    /// <summary>Whatever depends on how it can be reached.</summary>
    protected virtual void ShowState()
    {
        Caption?.Style = (IsOff ? Tone.Off : Tone).Write(Caption.Style);
        Icon?.Alpha = IsOff ? 0.4f : 1;
        _cover.Grayscale = IsOff ? 1 : 0;
        _lock.Active = IsLocked;
        Content.Active = !IsLocked;
    }
}
