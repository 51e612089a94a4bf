using System.ComponentModel.DataAnnotations;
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
        Groups = [];
        AnalyticsPrefix = "";
        return base.Initialize();
    }

    public SegmentData GetData() => new(Groups);
}
