/*
 * Describes a DebugButton row through configs for its button, its text and its image.
 */
namespace Norvale.Services.UIConstructor;

public sealed class UIElementRootDebugButtonConfig(UIElementButtonConfig button, UIElementTextConfig text, UIElementImageConfig image) : UIElementRootConfig(button, text, image)
{
    public override UIElementRootType GetElementRootType() => UIElementRootType.DebugButton;
}
