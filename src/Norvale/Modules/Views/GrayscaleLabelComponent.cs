using Kiln;

namespace Norvale.Modules;

/// <summary>Gives a label another style, for what cannot be used now.</summary>
public sealed class GrayscaleLabelComponent : BaseComponent<Label>
{
    private TextStyle? _normal;

    public required TextStyle Grayscale { get; init; }

    public void SetGrayscale(bool value)
    {
        _normal ??= Component.Style;
        Component.Style = value ? Grayscale : _normal;
    }
}
