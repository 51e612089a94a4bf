using Kiln;

namespace Norvale.RemoteConfig;

public static class ViewElementExtensions
{
    /// <summary>The label keeps its text when the element has none.</summary>
    public static void UpdateTextMeshByViewElement(this Label label, ViewElement element, bool canReturnDefault)
    {
        string text = element.Text.GetCurrentLanguageText(canReturnDefault);
        if (text.Length > 0)
        {
            label.Text = text;
        }
    }
}
