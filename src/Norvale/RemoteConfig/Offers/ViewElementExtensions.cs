using Kiln;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

public static class ViewElementExtensions
{
    private const float OutlineShare = 0.12f;

    /// <summary>The label keeps its text when the element has none.</summary>
    public static void UpdateTextMeshByViewElement(this Label label, ViewElement element, bool canReturnDefault)
    {
        string text = element.Text.GetCurrentLanguageText(canReturnDefault);
        if (text.Length > 0)
        {
            label.Text = text;
        }
    }

    /// <summary>The label keeps its colors when the element has none.</summary>
    public static void Dress(this Label label, ViewElement? element)
    {
        if (!string.IsNullOrEmpty(element?.TextColor))
        {
            label.Color = element.TextColor.ToColor();
        }
        if (!string.IsNullOrEmpty(element?.TextOutlineColor))
        {
            (label.OutlineColor, label.OutlineWidth) = (element.TextOutlineColor.ToColor(), label.Style.Size * OutlineShare);
        }
    }
}
