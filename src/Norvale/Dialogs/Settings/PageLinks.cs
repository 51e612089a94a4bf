using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Links to two pages, side by side. A page without an address is left out.</summary>
public sealed class PageLinks : Row
{
    private const float LinkHeight = 56;

    /// <param name="showNotify">Whether a click without a network says so. That takes the game's own scene.</param>
    /// <param name="pages">From left to right.</param>
    public PageLinks(bool showNotify, params ReadOnlySpan<(string NameKey, string Url, Action? OnClick)> pages)
    {
        foreach ((string nameKey, string url, Action? onClick) in pages)
        {
            if (url.Length > 0)
            {
                OpenUrlBrowser link = new() { Url = url, ShowNotify = showNotify };
                link.OnUrlClick += onClick;
                Add(MakeButton(nameKey, link));
            }
        }
    }

    private static Button MakeButton(string nameKey, OpenUrlBrowser link) => new()
    {
        Size = new Vector2(Theme.ContentWidth / 2, LinkHeight),
        Traits = { link },
        Children = { new Label(Texts.Link) { Anchor = Anchor.Fill }.Saying(nameKey) },
    };
}
