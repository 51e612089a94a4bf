using System.Numerics;
using Kiln;

namespace QuenMark.Utils;

/// <summary>A flow whose spacing and scale depend on how many children it has.</summary>
public class ManualFlowLayoutGroupScaler : Flow
{
    private Dictionary<int, ItemsCountSettings>? _itemsCountSettingsUnpacked;

    public required IReadOnlyList<ItemsCountSettings> ItemsCountSettingsList { get; set; }

    /// <summary>Call it when the children have changed. Those that are switched off count too.</summary>
    public void RebuildLayout()
    {
        _itemsCountSettingsUnpacked ??= UnpackHintsCountSizeSettings();
        if (!_itemsCountSettingsUnpacked.TryGetValue(Children.Count, out ItemsCountSettings? settings))
        {
            throw new InvalidOperationException($"Nobody has said how {this} looks with {Children.Count} items.");
        }
        (Spacing, LineSpacing, Padding) = (settings.Spacing.X, settings.Spacing.Y, settings.Paddings);
        foreach (Node child in Children)
        {
            child.Scale = CalculateLocalScale(new Vector2(settings.Scale), settings.InvertRowsVerticalOrder);
        }
        // Turned over as a whole and each child turned back: the rows run upwards.
        Scale = CalculateLocalScale(Scale, settings.InvertRowsVerticalOrder);
        if (settings.InvertRowsVerticalOrder && Children.Count > 0)
        {
            Children[0].BringToFront();
        }
    }

    /// <summary>A later entry wins where two speak of the same count.</summary>
    public Dictionary<int, ItemsCountSettings> UnpackHintsCountSizeSettings()
    {
        Dictionary<int, ItemsCountSettings> unpacked = [];
        foreach (ItemsCountSettings settings in ItemsCountSettingsList)
        {
            for (int count = settings.ItemsCountRange.First; count <= settings.ItemsCountRange.Last; count++)
            {
                unpacked[count] = settings;
            }
        }
        return unpacked;
    }

    public static Vector2 CalculateLocalScale(Vector2 scale, bool invert) => scale with { Y = invert ? -MathF.Abs(scale.Y) : MathF.Abs(scale.Y) };

    /// <summary>Reads the settings again at the next rebuild.</summary>
    public void UpdateSettings() => _itemsCountSettingsUnpacked = null;

    public sealed record ItemsCountSettings((int First, int Last) ItemsCountRange)
    {
        public bool InvertRowsVerticalOrder { get; init; }

        public float Scale { get; init; } = 1;

        /// <summary>Between children, and between rows.</summary>
        public Vector2 Spacing { get; init; }

        public Insets Paddings { get; init; }
    }
}
