using System.Numerics;
using Ads.Interfaces;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Ads;

namespace Norvale.Dialogs;

/// <summary>Every ad placement, and whether it could show an ad now.</summary>
public sealed class AdsDebugCard : OverlayCard
{
    /// <summary>Letters take whole or half pixels, so that a line may be a little wider than its box, and the list would cut it off.</summary>
    private const float Margin = 24;

    public AdsDebugCard() : base(Layers.AdBreak)
    {
        Column placements = new() { Spacing = 12 };
        foreach (IAdPlacement placement in AdsManager.Instance.Placements.Values)
        {
            placements.Add(new Label(Texts.Caption, $"{placement.Placement} ({placement.AdType}): {(placement.CanShow ? "готова" : "не сейчас")}") { MaxWidth = Theme.ContentWidth - Margin });
        }
        PushButton close = Buttons.Close();
        close.Clicked += Leave;
        Card = new DialogCard("Реклама")
        {
            CloseButton = close,
            Children = { new ScrollView { Size = new Vector2(Theme.ContentWidth, 640), Content = placements } },
        };
    }
}
