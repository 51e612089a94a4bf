using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>One letter of the word that is being traced.</summary>
public sealed class CurrentWordCharacterController : GameCharacterPoolItem
{
    /// <summary>The size of cell for which letters on the strip are as large as those in the crossword.</summary>
    private const float CellSize = 70;

    private readonly Label _characterText = new(Texts.Strip);

    public CurrentWordCharacterController() => Add(_characterText);

    /// <summary>In lower case.</summary>
    public string Character { get; private set; } = "";

    public override object GetKey() => GameCharacter.CurrentWord;

    public void Setup(string letter)
    {
        Character = letter.ToLowerInvariant();
        _characterText.Text = letter.ToUpperInvariant();
        Size = _characterText.Size;
        ResetAnimation();
    }

    public void ResetAnimation()
    {
        this.KillTweens();
        (Alpha, Scale, Rotation) = (1, Vector2.One, 0);
    }

    /// <summary>Shakes its head at a word that does not count, and goes.</summary>
    public Sequence PlayHideAnimation(SelectWordResult result)
    {
        ResetAnimation();
        Sequence hide = new();
        if (result is SelectWordResult.Wrong or SelectWordResult.AlreadyFound)
        {
            hide.Then(this.RotateTo(20, 0.07f)).Then(this.RotateTo(-40, 0.15f)).Then(this.RotateTo(0, 0.15f));
        }
        return hide.Then(this.FadeTo(0, 0.3f));
    }

    public Sequence PlayAcceptAnimation(Node target, float duration)
    {
        ResetAnimation();
        return Fly(new Sequence().Then(this.FlyTo(target, duration)).With(this.ScaleTo(target.Size.Y / CellSize, duration)))
            .Then(() => VfxPool.Instance.GetPoolItem(VfxType.GameCharacterAccept, target, autoRelease: true));
    }

    public Sequence PlayCollectAnimation(Node target, float duration)
    {
        ResetAnimation();
        return Fly(new Sequence().Then(this.FlyTo(target, duration)).With(this.FadeTo(0, duration, Ease.InCubic)));
    }

    /// <summary>With a trail behind it.</summary>
    private Sequence Fly(Sequence flight)
    {
        BaseVfx trail = VfxPool.Instance.GetPoolItem(VfxType.GameCharacterFly, this)!;
        trail.Active = false;
        trail.Position = Vector2.Zero;
        return new Sequence { Ease = Ease.InQuad }
            .Then(() => trail.Active = true)
            .Then(flight)
            .WhenEnded(() => VfxPool.Instance.ReleasePoolItem(trail));
    }
}
