using System.Numerics;
using Kiln;

namespace Norvale.Screens;

public partial class CrosswordCharacterController
{
    /// <summary>What still opens the cell. It must not go on when the cell lies on another board.</summary>
    private readonly List<Sequence> _reveals = [];

    /// <summary>A word through the cell was found. Null when the letter is there at once.</summary>
    public Tween? PlayShowCharacterAnimation(float delay, bool animated)
    {
        Sequence reveal = BeginReveal().Then(() =>
        {
            Rest();
            MarkFound();
            SetState();
        });
        if (animated)
        {
            reveal.After(delay).Then(this.Pop()).At(0, ShowCharacter);
        }
        else
        {
            ShowCharacter();
        }
        Found?.Invoke(this, reveal);
        return animated ? reveal : null;
    }

    /// <summary>A hint opens the cell. Null when the letter is there at once, or was found before.</summary>
    public Tween? PlayShowHintAnimation(float delay, bool animated)
    {
        Animated = true;
        if (State == CharacterState.Found)
        {
            return null;
        }
        State = CharacterState.Hinted;
        Sequence reveal = BeginReveal().Then(() =>
        {
            Rest();
            SetState();
        });
        if (animated)
        {
            reveal.After(delay).Then(this.Pop()).At(delay, ShowCharacter);
        }
        else
        {
            ShowCharacter();
        }
        Hinted?.Invoke(this, reveal);
        return animated ? reveal : null;
    }

    /// <summary>Draws attention. A closed cell keeps its frame until it opens.</summary>
    public void PlayPulseAnimation(float delay, bool canHighlight)
    {
        ResetAnimations();
        new Sequence().After(delay).Then(() => SwitchHighlighting(canHighlight && IsHintable)).Then(this.Pop());
    }

    public void ResetAnimations()
    {
        Animated = false;
        this.KillTweens(); // spares the pop, which lies in a sequence
        _characterText.KillTweens();
    }

    /// <summary>A hint opens the cell for what the board knows; how it looks follows with its reveal.</summary>
    internal void MarkHinted()
    {
        if (State != CharacterState.Found)
        {
            State = CharacterState.Hinted;
        }
    }

    /// <summary>The same for a found word. What a hint has opened stays so.</summary>
    internal void MarkFound()
    {
        if (State != CharacterState.Hinted)
        {
            State = CharacterState.Found;
        }
    }

    private Sequence BeginReveal()
    {
        Sequence reveal = new();
        _reveals.Add(reveal);
        return reveal.WhenEnded(() => _reveals.Remove(reveal));
    }

    private void Rest()
    {
        ResetAnimations();
        (Scale, Rotation) = (Vector2.One, 0);
    }

    private void ShowCharacter() => _characterText.Text = Character.ToUpperInvariant();
}
