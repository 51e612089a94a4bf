using System.Numerics;
using Kiln;

namespace Norvale.Screens;

/// <summary>A word that pops up, swells once and goes.</summary>
public sealed class EncouragingWordAnimation : Trait
{
    private const float ShowDuration = 0.4f, HideDuration = 0.4f, PunchDuration = 1;

    private static readonly Vector2 Punch = new(0.1f);

    private Sequence? _activeSequence;

    public void PlayShowAnimation()
    {
        _activeSequence?.Kill();
        (Node.Scale, Node.Alpha) = (Vector2.Zero, 1);
        _activeSequence = new Sequence()
            .Then(Node.ScaleTo(1, ShowDuration, Ease.OutBack))
            .Then(Node.PunchScale(Punch, PunchDuration, vibrato: 1).WithEase(Ease.InOutQuad))
            .Then(HideSequence());
    }

    /// <summary>Makes room for the next word.</summary>
    public void HideAnimation()
    {
        if (_activeSequence is not { IsOver: false })
        {
            return;
        }
        float alpha = Node.Alpha;
        _activeSequence.Kill(); // which blanks the word at once
        Node.Alpha = alpha;
        _activeSequence = HideSequence();
    }

    /// <summary>Unless it speaks: the wheel may have come back from a dialog meanwhile.</summary>
    protected override void OnEnabled()
    {
        if (_activeSequence is not { IsOver: false })
        {
            Node.Alpha = 0;
        }
    }

    private Sequence HideSequence() => new Sequence().Then(Node.FadeTo(0, HideDuration)).WhenEnded(() => Node.Alpha = 0);
}
