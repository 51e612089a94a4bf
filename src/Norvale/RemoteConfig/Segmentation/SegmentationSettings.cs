/*
 * Holds the segment groups from remote configuration, hands them on as SegmentData and names the
 * segments whose condition has a fault.
 */
using System.ComponentModel.DataAnnotations;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation;

namespace Norvale.RemoteConfig;

/// <summary>The groups into which players are sorted.</summary>
[RemoteConfigSetting("nv_segmentation_settings", LocalePath = "Segmentation")]
public sealed class SegmentationSettings : BaseRemoteConfigSettingsGeneric<SegmentationSettings>
{
    [Required] public List<SegmentGroup> Groups = [];

    /// <summary>The start of the names under which segments are reported.</summary>
    [Required] public string AnalyticsPrefix = "";

    public override Task Initialize()
    {
        // Emptied before the base class initializes, so no groups or prefix from earlier remain.
        Groups = [];
        AnalyticsPrefix = "";
        return base.Initialize();
    }

    /// <summary>
    /// DescribeFault gives null for a usable condition, and OfType drops those entries.
    /// </summary>
    internal override IEnumerable<string> FindSlips() => Groups.SelectMany(static group => group.Segments)
        .Select(static segment => Segment.Instance.DescribeFault(segment.Condition) is { } fault ? $"Nobody is '{segment.Segment}'. {fault}" : null)
        .OfType<string>();

    public SegmentData GetData() => new(Groups);
}
