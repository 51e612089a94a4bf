/*
 * A pooled letter that CurrentWordController takes, animates and gives back. The pool hooks here
 * do nothing, so Setup has to replace the text and undo the fade, scale and rotation of the last
 * use.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Screens;

/// <summary>One letter of the word that is being traced.</summary>
public sealed class CurrentWordCharacterController : GameCharacterPoolItem
{
    private readonly Label _characterText = new(Texts.Strip);

    public CurrentWordCharacterController() => Add(_characterText);

    public string Character { get; private set; } = "";

    public override object GetKey() => GameCharacter.CurrentWord;

    public override void InitializePoolItem()
    {
    }

    public override void ReleasePoolItem()
    {
    }

    public void Setup(string letter)
    {
        // Lower case goes into the selected word; upper case is only drawn.
        Character = letter.ToLowerInvariant();
        _characterText.Text = letter.ToUpperInvariant();
        Size = _characterText.Size;
        ResetAnimation();
    }

    public void ResetAnimation()
    {
        // Tweens stop first, or a running one would overwrite the values set next.
        this.KillTweens();
        (Alpha, Scale, Rotation) = (1, Vector2.One, 0);
    }

    public Sequence PlayHideAnimation(SelectWordResult result)
    {
        ResetAnimation();
        Sequence hide = new();
        if (result is SelectWordResult.Wrong or SelectWordResult.AlreadyFound)
        {
            // The shake takes 0.37 seconds, so a refused letter is gone after 0.67 instead of 0.3.
            hide.Then(this.RotateTo(20, 0.07f)).Then(this.RotateTo(-40, 0.15f)).Then(this.RotateTo(0, 0.15f));
        }
        return hide.Then(this.FadeTo(0, 0.3f));
    }
}
