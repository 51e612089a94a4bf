/*
 * Connects the controls of a row with the configs that describe them. UIElementRoot finds a config
 * by GetElementType and passes it, or null, to Configure; the generic base stores it and calls
 * ConfigureByType, where subclasses fill the control or subscribe to its event. The handlers read
 * Config only when the event comes. Release drops the config, resets what was filled and
 * unsubscribes, so it has to come between two calls of Configure, or a handler would be attached
 * twice. UIElementButtonSimple stands apart and relays clicks while it is enabled.
 */
using Kiln;
using Norvale.Tutorials;
using SkiaSharp;

namespace Norvale.Services.UIConstructor;

/// <summary>Sits on a control of a row and fills it with what the row's config says.</summary>
public abstract class UIElement : Trait
{
    public abstract UIElementType GetElementType();

    /// <param name="config">Null when the row has none for it.</param>
    public abstract void Configure(UIElementConfig? config);

    /// <summary>As new: shows nothing, and calls nothing.</summary>
    public abstract void Release();
}

/// <typeparam name="TConfig">Describes it.</typeparam>
/// <typeparam name="TControl">It sits on this.</typeparam>
public abstract class UIElementConfigured<TConfig, TControl> : UIElement
    where TConfig : UIElementConfig
    where TControl : Node
{
    protected TConfig? Config { get; private set; }

    /// <summary>
    /// The cast throws if the element sits on a node of another kind.
    /// </summary>
    protected TControl Control => (TControl)Node;

    public override void Configure(UIElementConfig? config)
    {
        // A config of another type turns into null instead of throwing, so the control then gets
        // the same defaults as without a config.
        Config = config as TConfig;
        ConfigureByType();
    }

    /// <summary>
    /// Overrides call this before they touch the control, so a handler that is still attached
    /// during the reset finds Config null and does nothing.
    /// </summary>
    public override void Release() => Config = null;

    public abstract void ConfigureByType();
}

public class UIElementText : UIElementConfigured<UIElementTextConfig, Label>
{
    public override UIElementType GetElementType() => UIElementType.Text;

    public override void ConfigureByType() => Control.Text = Config?.Text ?? "";

    public override void Release()
    {
        base.Release();
        Control.Text = "";
    }
}

/// <summary>
/// Differs from a text in its key alone, so one row can hold both with separate configs. The
/// inherited cast still asks for a UIElementTextConfig or a type derived from it.
/// </summary>
public sealed class UIElementPrescript : UIElementText
{
    public override UIElementType GetElementType() => UIElementType.Prescript;
}

public sealed class UIElementImage : UIElementConfigured<UIElementImageConfig, Picture>
{
    public override UIElementType GetElementType() => UIElementType.Image;

    public override void ConfigureByType() => Control.Color = Config?.Color ?? SKColors.White;

    public override void Release()
    {
        base.Release();
        Control.Color = SKColors.White;
    }
}

public sealed class UIElementButton : UIElementConfigured<UIElementButtonConfig, Button>, IEventClick
{
    public event Action? EventClick;

    public override UIElementType GetElementType() => UIElementType.Button;

    /// <summary>
    /// Subscribes without a config too, since EventClick may have listeners of its own.
    /// </summary>
    public override void ConfigureByType() => Control.Clicked += OnClick;

    public override void Release()
    {
        base.Release();
        Control.Clicked -= OnClick;
    }

    private void OnClick()
    {
        // Listeners run before the config's action. If one of them releases this element, Config
        // is null by the next line and the action is skipped.
        EventClick?.Invoke();
        Config?.OnClick?.Invoke();
    }
}

/// <summary>Lets a tutorial wait for a button that no config describes.</summary>
public sealed class UIElementButtonSimple : Trait, IEventClick
{
    public event Action? EventClick;

    /// <summary>
    /// The subscription follows the enabled state, so the node must be a Button by the time this
    /// runs.
    /// </summary>
    protected override void OnEnabled() => ((Button)Node).Clicked += OnClick;

    protected override void OnDisabled() => ((Button)Node).Clicked -= OnClick;

    private void OnClick() => EventClick?.Invoke();
}

public sealed class UIElementToggle : UIElementConfigured<UIElementToggleConfig, Toggle>
{
    public override UIElementType GetElementType() => UIElementType.Toggle;

    public override void ConfigureByType()
    {
        // Without a config the comparison is null == true, which is false, so the toggle is off.
        Control.IsOn = Config?.IsOn == true;
        Control.Changed += OnValueChanged;
    }

    public override void Release()
    {
        base.Release();
        Control.IsOn = false;
        Control.Changed -= OnValueChanged;
    }

    private void OnValueChanged(bool value) => Config?.OnValueChanged(value);
}

public sealed class UIElementInputField : UIElementConfigured<UIElementInputFieldConfig, TextField>
{
    public override UIElementType GetElementType() => UIElementType.InputField;

    public override void ConfigureByType()
    {
        Control.Text = Config?.DefaultText ?? "";
        // Comes after the text is set and is matched by the removal in Release.
        Control.Confirmed += OnGetText;
    }

    public override void Release()
    {
        base.Release();
        Control.Text = "";
        Control.Confirmed -= OnGetText;
    }

    private void OnGetText(string text) => Config?.OnGetText(text);
}

public sealed class UIElementDropdown : UIElementConfigured<UIElementDropdownConfig, DropDown>
{
    public override UIElementType GetElementType() => UIElementType.Dropdown;

    public override void ConfigureByType()
    {
        (Control.Options, Control.SelectedIndex) = (Config?.ItemsList ?? [], Config?.DefaultSelectedIndex ?? 0);
        // Attached once options and index are in place, so that filling a fresh control is not
        // reported as a choice.
        Control.Changed += OnSelectionChanged;
    }

    public override void Release()
    {
        base.Release();
        Control.Options = [];
        Control.Changed -= OnSelectionChanged;
    }

    private void OnSelectionChanged(int index) => Config?.OnSelectionChanged(index);
}
