/*
 * Builds a panel of sliders and drop-downs that write straight into the shared
 * ConsoleSettingsModel. The controls read the settings once, in the constructor; after that,
 * values flow from control to model. Settings with a range other than the slider's are converted
 * both ways.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>How the console looks, and where its small button stands.</summary>
public sealed class SettingsPaneController : Picture
{
    private const float SmallestFont = 16, LargestFont = 40, ControlWidth = 260;

    private readonly Column _rows = new() { Anchor = Anchor.Fill, Spacing = 16 };

    public SettingsPaneController(ConsoleSettingsModel settings) : base(Plates.PlainDialog)
    {
        (Size, Position) = (new Vector2(540, 440), new Vector2(-30, 0));
        Add(_rows);
        AddSlider("Transparency", settings.TransparencyValue, value => settings.TransparencyValue = value);
        // A size of 28 puts the slider at (28 - 16) / 24 = 0.5, and 0.5 gives 28 back; rounding
        // keeps sizes whole.
        AddSlider(
            "Font size",
            (settings.FontSizeValue - SmallestFont) / (LargestFont - SmallestFont),
            value => settings.FontSizeValue = MathF.Round(float.Lerp(SmallestFont, LargestFont, value)));
        // The setting runs from -1 to 1: 0.5 stands at 0.75 on the slider, and 2 * 0.75 - 1 is 0.5
        // again.
        AddSlider("Button place", (settings.WidgetPosition + 1) / 2, value => settings.WidgetPosition = 2 * value - 1);
        // The chosen index is cast to the enum, so its values must count up from 0 without gaps.
        AddChoice("Button side", Enum.GetNames<DockSideType>(), (int)settings.WidgetDockSide, index => settings.WidgetDockSide = (DockSideType)index);
        AddChoice("Colors", [.. ConsoleColorSchemeConfig.Presets.Select(static preset => preset.Name)], settings.ColorPreset, index => settings.ColorPreset = index);
    }

    private void AddSlider(string text, float value, Action<float> change)
    {
        Slider slider = Bars.Slider(ControlWidth);
        // Set before the handler is attached, so that filling in the value cannot write to the
        // settings.
        slider.Value = value;
        slider.Changed += change;
        AddRow(text, slider);
    }

    private void AddChoice(string text, string[] options, int selected, Action<int> change)
    {
        DropDown choice = Fields.Choice(ControlWidth, options);
        choice.SelectedIndex = selected;
        choice.Changed += change;
        AddRow(text, choice);
    }

    private void AddRow(string text, Node control) => _rows.Add(new Row
    {
        Spacing = 20,
        Children = { new Node { Size = new Vector2(200, 56), Children = { new Label(Texts.Small, text) { Anchor = Anchor.Fill, Alignment = new Vector2(0, 0.5f) } } }, control },
    });
}
