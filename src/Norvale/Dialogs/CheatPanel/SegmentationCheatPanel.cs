/*
 * Shows the player's segments and attributes, calculates attribute expressions and overrides
 * single attributes. Segments and attributes are read once, when the panel is created, while the
 * calculated result is kept in a field and appears through a rebuild of the tab. An override is
 * written to local storage and asks for a restart on closing.
 */
using System.Globalization;
using Norvale.Services;
using Norvale.Services.Segmentation;
using Norvale.Services.UIConstructor;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Dialogs;

/// <summary>What the game knows of the player. It is read when the panel opens.</summary>
public sealed class SegmentationCheatPanel(CheatPanelDialogController dialogController) : CheatPanelBase(dialogController)
{
    /// <summary>
    /// A rebuild of the rows repeats this text; only a new panel reads the segments again.
    /// </summary>
    private readonly string _segmentValue = string.Join(';', Segment.Instance.GetSegmentData().Segments.Select(static segment => segment.Segment));
    /// <summary>
    /// A value that is not an IAttributeObject leaves nothing after the colon.
    /// </summary>
    private readonly List<string> _attributeArray = [.. Segment.Instance.GetContainer().Attributes().Select(static attribute =>
        $"{attribute.Key}: {(attribute.Value as IAttributeObject)?.Get()}")];

    private string _attributeValue = "";

    public override TabType GetPanelType() => TabType.Segmentation;

    public override IEnumerable<UIElementRootConfig> ConstructConfig() =>
    [
        Input("Введите атрибут", CalcAttribute),
        Title(_attributeValue),
        Input("attribute : value", SetAttribute),
        Title("Сегменты"),
        Title(_segmentValue),
        Title("Аттрибуты"),
        .. _attributeArray.Select(Title),
    ];

    private void CalcAttribute(string expression)
    {
        try
        {
            // Numbers get five decimals, so 2.5 becomes 2.50000 with the decimal sign of the
            // current culture.
            _attributeValue = string.Format(CultureInfo.CurrentCulture, "{0:F5}", Segment.Instance.CalculateAttribute(expression));
        }
        catch (Exception problem)
        {
            // A mistyped expression is expected here, so its error takes the place of the result.
            _attributeValue = problem.Message;
        }
        DialogController.ShowActivePanel();
    }

    private void SetAttribute(string text)
    {
        // "level : 5" gives "level" and "5". A missing name, no colon or a second colon does not
        // match and is ignored, but an empty value is accepted.
        if (text.Split(':', StringSplitOptions.TrimEntries) is [{ Length: > 0 } name, var value] && Find(name) is { } attribute)
        {
            DataServices.Local.SetString(attribute.ValueKey, value);
            ReloadOnClose();
        }
    }

    private static AttributeBase? Find(string name)
    {
        try
        {
            // An unknown name throws and an attribute of another type fails the cast; both end as
            // null, which makes SetAttribute do nothing.
            return Segment.Instance.Get(name) as AttributeBase;
        }
        catch (KeyNotFoundException)
        {
            return null;
        }
    }
}
