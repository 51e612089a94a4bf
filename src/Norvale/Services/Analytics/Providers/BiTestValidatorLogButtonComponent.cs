using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Services.Analytics;

/// <summary>Only for developers: writes to their log which events have not arrived at the collector yet.</summary>
public sealed class BiTestValidatorLogButtonComponent : Node
{
    private BiTestValidatorLogButtonComponent(Action onClick)
    {
        Anchor = Anchor.Left;
        Layer = Layers.LoadingScreen;
        TakesInput = true;
        PushButton button = Buttons.Price("BI");
        button.Size = new Vector2(88, 72);
        button.Position = new Vector2(52, 0);
        button.Clicked += onClick;
        Add(button);
    }

    /// <summary>Above everything, in every scene.</summary>
    public static BiTestValidatorLogButtonComponent Place(Action onClick)
    {
        BiTestValidatorLogButtonComponent button = new(onClick);
        Host.Current.Scenes.Kept.Add(button);
        return button;
    }
}
