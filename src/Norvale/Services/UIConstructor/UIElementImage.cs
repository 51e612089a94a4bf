/*
 * Gives a picture the config's colour, and white when there is no config or after Release.
 */
using Kiln;
using SkiaSharp;

namespace Norvale.Services.UIConstructor;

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
