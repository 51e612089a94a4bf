/*
 * Supplies the row builders that the tabs of the panel share. A tab names its TabType and
 * describes its rows in ConstructConfig, and CheatPanelDialogController turns these descriptions
 * into elements whenever the tab is shown. Handlers that change what the rows display ask the
 * dialog for a rebuild.
 */
using Norvale.Services;
using Norvale.Services.UIConstructor;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>A tab of the developers' panel, as a list of rows. The rows are rebuilt whenever it shows.</summary>
public abstract class CheatPanelBase(CheatPanelDialogController dialogController)
{
    protected const string Red = "FF5555", Green = "55FF70", Yellow = "FFE75B", BrightYellow = "FFFF00";

    protected CheatPanelDialogController DialogController => dialogController;

    public abstract TabType GetPanelType();

    /// <summary>
    /// Current values have to be read in here, as a rebuild calls this again to refresh what the
    /// rows show.
    /// </summary>
    public abstract IEnumerable<UIElementRootConfig> ConstructConfig();

    protected static UIElementRootConfig Title(string text) => new UIElementRootDebugTitleConfig(new UIElementTextConfig(text));

    protected static UIElementRootConfig Button(string text, string color, Action onClick) =>
        new UIElementRootDebugButtonConfig(new UIElementButtonConfig(onClick), new UIElementTextConfig(text), new UIElementImageConfig(color.ToColor()));

    protected static UIElementRootConfig Toggle(string text, bool isOn, Action<bool> onValueChanged) =>
        new UIElementRootDebugToggleConfig(new UIElementToggleConfig(isOn, onValueChanged), new UIElementTextConfig(text));

    /// <summary>A switch that is remembered under a key.</summary>
    protected static UIElementRootConfig Toggle(string text, string key, Action? onValueChanged = null) =>
        Toggle(text, DataServices.Local.GetBool(key), isOn =>
        {
            // Saved before the callback runs, because a callback may rebuild the rows from the
            // stored value, as the ad switches do.
            DataServices.Local.SetBool(key, isOn);
            onValueChanged?.Invoke();
        });

    protected static UIElementRootConfig Input(string text, Action<string> onGetText) =>
        new UIElementRootDebugInputFieldConfig(new UIElementInputFieldConfig(onGetText), new UIElementTextConfig(text));

    /// <summary>Anything but a whole number changes nothing.</summary>
    protected static UIElementRootConfig NumberInput(string text, Action<int> onGetNumber) => Input(text, typed =>
    {
        // "12" passes on 12 and "-3" passes on -3, while empty text, "1.5" or a number beyond the
        // range of int never reaches the callback.
        if (int.TryParse(typed, out int number))
        {
            onGetNumber(number);
        }
    });

    protected static UIElementRootConfig List(List<string> items, int selected, Action<int> onSelectionChanged) =>
        new UIElementRootDebugDropdownConfig(new UIElementDropdownConfig(items, onSelectionChanged, selected));

    protected void ReloadOnClose() => DialogController.SetActionOnClose(CheatPanelDialogController.AdditionalActionOnClose.ReloadGame);
}
