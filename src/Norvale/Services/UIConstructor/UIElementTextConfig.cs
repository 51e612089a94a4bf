/*
 * Carries the string that a row's label shows.
 */
namespace Norvale.Services.UIConstructor;

public sealed record UIElementTextConfig(string Text) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Text;
}
