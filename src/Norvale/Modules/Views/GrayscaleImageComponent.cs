using Kiln;

namespace Norvale.Modules;

/// <summary>Takes the color out of a picture, for what cannot be used now.</summary>
public sealed class GrayscaleImageComponent : BaseComponent<Picture>
{
    public void SetGrayscale(bool value) => Component.Grayscale = value ? 1 : 0;
}
