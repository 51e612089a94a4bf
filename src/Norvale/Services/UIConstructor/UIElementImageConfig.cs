/*
 * Carries the colour for a row's picture, under the Image type.
 */
using SkiaSharp;

namespace Norvale.Services.UIConstructor;

public sealed record UIElementImageConfig(SKColor Color) : UIElementConfig
{
    public override UIElementType GetElementType() => UIElementType.Image;
}
