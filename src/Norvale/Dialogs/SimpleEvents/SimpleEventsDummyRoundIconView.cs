/*
 * Lays an event's icon over a background picture of the same size, both taken from the round-icon
 * button the event has in the main menu.
 */
using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>The event's icon, large.</summary>
public sealed class SimpleEventsDummyRoundIconView : Hero
{
    private readonly Picture _eventIconBackground = new() { Size = new Vector2(IconSize), Fit = PictureFit.Inside };

    public SimpleEventsDummyRoundIconView() : base("calendar-event")
    {
        (Icon.Size, Icon.Fit) = (new Vector2(IconSize), PictureFit.Inside);
        Add(_eventIconBackground);
        Icon.BringToFront();
    }

    public void UpdateView(ActivatedSimpleEventData data)
    {
        // An event with another kind of menu button leaves both pictures as they were.
        if (data.EventInfo.GetMainMenuButtonComponent() is SimpleEventsRoundIconMainMenuButtonComponent look)
        {
            (Icon.Art, _eventIconBackground.Art) = (look.Icon.Value, look.Background.Value);
        }
    }
}
