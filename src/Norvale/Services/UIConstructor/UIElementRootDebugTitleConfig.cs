/*
 * Describes a DebugTitle row, which takes a config for its text alone.
 */
namespace Norvale.Services.UIConstructor;

public sealed class UIElementRootDebugTitleConfig(UIElementTextConfig text) : UIElementRootConfig(text)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugTitle;
}
