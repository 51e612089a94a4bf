using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>The look of one element of an offer. What is missing comes from the default.</summary>
public sealed class ViewElement
{
    [ColorText] public string? TextColor;

    [ColorText] public string? TextOutlineColor;

    public LocaleContainer? Text;

    public SpriteWebFile? Icon;
}
