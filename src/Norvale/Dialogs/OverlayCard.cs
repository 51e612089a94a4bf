using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Screens;

namespace Norvale.Dialogs;

/// <summary>A card above everything, outside the dialog service: it needs neither a screen nor a pool.</summary>
public abstract class OverlayCard : Node
{
    private readonly DialogCardAnimation _entrance = new();
    private readonly SceneryCover _cover = new();

    protected OverlayCard(int layer) => (Anchor, Layer) = (Anchor.Fill, layer);

    /// <summary>Seconds before an answer counts. The card takes none while it comes in, in any case.</summary>
    protected virtual float ReadingTime => 0;

    protected DialogCard Card
    {
        get;
        init
        {
            field = value;
            value.Traits.Add(_entrance);
            Add(_cover, value);
        }
    } = null!;

    /// <summary>Stays while scenes come and go.</summary>
    public void Open()
    {
        Host.Current.Scenes.Kept.Add(this);
        Active = true;
    }

    /// <summary>It is over at once. What still shows only fades.</summary>
    public void Leave()
    {
        Node rest = new() { Anchor = Anchor.Fill, Layer = Layer, TakesInput = false, FadesAsOne = true };
        Host.Current.Scenes.Kept.Add(rest);
        rest.Add([.. Children]);
        Destroy();
        Tween fade = rest.FadeTo(0, Theme.DialogCloseTime);
        fade.IgnoresTimeScale = true;
        fade.Ended += rest.Destroy;
    }

    protected override void OnEnabled()
    {
        // Its buttons may come up right below a double click that was meant for what it covers.
        Card.TakesInput = false;
        _entrance.OnStartAnimation();
        Tween entrance = _entrance.GetTweenAnimation();
        entrance.IgnoresTimeScale = true;
        Tween.DelayedCall(MathF.Max(entrance.FullDuration, ReadingTime), () => Card.TakesInput = null, ignoresTimeScale: true);
        _cover.Alpha = 0;
        _cover.FadeTo(1, Theme.ScrimTime).IgnoresTimeScale = true;
        Host.Current.Keyboard.BackPressed += OnBackPressed;
    }

    protected override void OnDisabled() => Host.Current.Keyboard.BackPressed -= OnBackPressed;

    /// <summary>Most cards want an answer.</summary>
    protected virtual void OnBackPressed()
    {
    }
}
