using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Screens;

namespace Norvale.Dialogs;

/// <summary>A card above everything, outside the dialog service: it needs neither a screen nor a pool.</summary>
public abstract class OverlayCard : Node
{
    private readonly DialogCardAnimation _entrance = new();

    protected OverlayCard(int layer) => (Anchor, Layer) = (Anchor.Fill, layer);

    protected DialogCard Card
    {
        get;
        init
        {
            field = value;
            value.Traits.Add(_entrance);
            Add(new SceneryCover(), value);
        }
    } = null!;

    /// <summary>Stays while scenes come and go.</summary>
    public void Open()
    {
        Host.Current.Scenes.Kept.Add(this);
        Active = true;
    }

    protected override void OnEnabled()
    {
        // Its buttons may come up right below a double click that was meant for what it covers.
        Card.TakesInput = false;
        _entrance.OnStartAnimation();
        Tween entrance = _entrance.GetTweenAnimation();
        entrance.IgnoresTimeScale = true;
        entrance.Ended += () => Card.TakesInput = null;
        Host.Current.Keyboard.BackPressed += OnBackPressed;
    }

    protected override void OnDisabled() => Host.Current.Keyboard.BackPressed -= OnBackPressed;

    /// <summary>Most cards want an answer.</summary>
    protected virtual void OnBackPressed()
    {
    }
}
