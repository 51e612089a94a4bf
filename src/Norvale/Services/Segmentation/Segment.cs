using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using QuenMark.Utils;
using Quenmark.DataServices;
using Quenmark.UserSegmentation;
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Segmentation;

/// <summary>What the game knows of its player, and the segments that follow from it.</summary>
public sealed class Segment : BaseSystem<Segment>, ISegmentationManager
{
    private readonly NorvaleAttributeContainer _container;
    private readonly PrefsDataService _dataService = new();
    private readonly SegmentDataProvider _dataProvider = new();
    private ISegmentationManager? _manager;

    public Segment() => _container = new NorvaleAttributeContainer(() => IsPurchased(), () => IsWheelShowed());

    /// <summary>Something was bought since the player left the shop. The shop knows.</summary>
    public Func<bool> IsPurchased { get; set; } = static () => false;

    /// <summary>The wheel of fortune has called for the player since its free spins came back. The wheel knows.</summary>
    public Func<bool> IsWheelShowed { get; set; } = static () => false;

    public ISegmentationManager Manager => _manager ?? throw new InvalidOperationException("Segments are not set up yet.");

    public override async Task Setup()
    {
        await base.Setup();
        _manager = SegmentationManagerBuilder.Default
            .UseAttributeContainer(_container)
            .UseDataProvider(_dataProvider)
            .UsePrefsDataService()
            .UseDefaultLoggerFactory()
            .UseDefaultStringAttributeTypes()
            .Build();
        AnalyticsController.Instance.SegmentCampaign();
        AnalyticsController.Instance.SegmentUaSourceNetwork();
        AnalyticsController.Instance.RestoreSource();
        GameSettings.OnUpdate += UpdateSegments;
    }

    /// <summary>Takes the groups that are configured now.</summary>
    public void Update() => _dataProvider.UpdateData(GameSettings.Instance.SegmentationSettings.GetData());

    public IAttributeContainer GetContainer() => _container;

    public T Get<T>(string name) => Manager.Get<T>(name);

    public T? Add<T>(string name, T attribute) where T : class, IAttribute => Manager.Add(name, attribute);

    public IAttributeObject? Get(string name) => Manager.Get(name);

    public SegmentResult GetSegmentData() => Manager.GetSegmentData();

    public object CalculateAttribute(string expression) => Manager.CalculateAttribute(expression);

    public bool ExecuteCondition(string condition) => Manager.ExecuteCondition(condition);

    /// <summary>Finds out which segments the player is in now, and tells analytics.</summary>
    public void UpdateSegments()
    {
        List<SegmentModel> segments = SegmentResult.Choose(_dataProvider.GetSegmentGroups(), Holds).Segments;
        AnalyticsController.Instance.SetSegment(string.Join(';', segments.Select(static segment => segment.Segment)));
        TrackSegmentsAsEvents(segments);
    }

    /// <summary>A condition that nobody can evaluate does not hold: a slip in the configuration must not stop the game.</summary>
    private bool Holds(string condition)
    {
        try
        {
            return ExecuteCondition(condition);
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write($"The condition [{condition}] of a segment cannot be evaluated. {failure.Message}", LogKind.Warning);
            return false;
        }
    }

    /// <summary>Each segment that the player has come into since the last time is an event.</summary>
    private void TrackSegmentsAsEvents(List<SegmentModel> segments)
    {
        List<string> previous = _dataService.GetObject<List<string>>(LocalPrefsKeys.SegmentationTrackedSegments) ?? [];
        List<string> current = [.. segments.Select(static segment => segment.AnalyticsName).Where(static name => name.Length > 0)];
        foreach (string name in current.Where(name => !previous.Contains(name)))
        {
            AnalyticsController.Instance.TrackUpdatedSegment(name);
        }
        _dataService.SetObject(LocalPrefsKeys.SegmentationTrackedSegments, current);
    }
}
