/*
 * Fills the three pictures of a set's dialog head with defaults from OffersDataConsts as the
 * object is created, while texts and colours stay null until the configuration supplies them.
 */
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>The head of the dialog that shows a set.</summary>
public sealed class OffersTitle
{
    public SpriteWebFile TitleBackgroundIcon = new(OffersDataConsts.TitleBackgroundDefaultSource);

    public SpriteWebFile TimerBackgroundIcon = new(OffersDataConsts.TimerBackgroundDefaultSource);

    public SpriteWebFile ButtonCloseIcon = new(OffersDataConsts.ButtonCloseDefaultSource);

    public LocaleContainer? TitleText;

    [ColorText] public string? TitleTextTopColor;

    [ColorText] public string? TitleTextBottomColor;

    [ColorText] public string? TimerTextColor;
}
