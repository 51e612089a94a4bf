/*
 * Binds an element to one config type and one control type: Configure stores the config and then
 * calls ConfigureByType, where the subclass fills its control.
 */
using Kiln;

namespace Norvale.Services.UIConstructor;

/// <typeparam name="TConfig">Describes it.</typeparam>
/// <typeparam name="TControl">It sits on this.</typeparam>
public abstract class UIElementConfigured<TConfig, TControl> : UIElement
    where TConfig : UIElementConfig
    where TControl : Node
{
    protected TConfig? Config { get; private set; }

    protected TControl Control => (TControl)Node;

    public override void Configure(UIElementConfig? config)
    {
        // A config of another type becomes null here, and so counts as a missing one.
        Config = config as TConfig;
        ConfigureByType();
    }

    public override void Release() => Config = null;

    public abstract void ConfigureByType();
}
