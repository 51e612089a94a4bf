using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Purchases;
using Norvale.Services.Segmentation.Groups;
using Quenmark.DataServices;
using Quenmark.UserSegmentation;
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Attribution.Attributes;
using QuenMark.Utils;

namespace Norvale.Services.Segmentation;

/// <summary>What the game knows of its player, and the segments that follow from it.</summary>
public sealed class Segment : BaseSystem<Segment>, ISegmentationManager
{
    private readonly NorvaleAttributeContainer _container;
    private readonly PrefsDataService _dataService = new();
    private readonly SegmentDataProvider _dataProvider = new();
    private ISegmentationManager? _manager;

    public Segment() => _container = new NorvaleAttributeContainer(() => IsWheelShowed());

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
        if (!GameSettings.IsNull)
        {
            Update();
        }
        Guard.Run(AnalyticsController.Instance, static analytics =>
        {
            analytics.SegmentCampaign();
            analytics.SegmentUaSourceNetwork();
            analytics.RestoreSource();
        });
        GameSettings.OnUpdate += () => UpdateSegmentsSoon().Forget();
    }

    public IAttributeContainer GetContainer() => _container;

    public T Get<T>(string name) => Manager.Get<T>(name);

    public T? Add<T>(string name, T attribute) where T : class, IAttribute => Manager.Add(name, attribute);

    public IAttributeObject? Get(string name) => Manager.Get(name);

    public SegmentResult GetSegmentData() => SegmentResult.Choose(_dataProvider.GetSegmentGroups(), this.Holds);

    public object CalculateAttribute(string expression) => Manager.CalculateAttribute(expression);

    public bool ExecuteCondition(string condition) => Manager.ExecuteCondition(condition);

    public string? FindFault(string condition) => Manager.FindFault(condition);

    /// <summary>Takes over what is configured now. The segments are found out by <see cref="UpdateSegments"/>.</summary>
    public void Update() => Guard.Run(this, static segment => segment.FillAttributes());

    /// <summary>Finds out which segments the player is in now, and tells ads and analytics.</summary>
    public void UpdateSegments()
    {
        List<SegmentModel> segments = GetSegmentData().Segments;
        List<string> ids = segments.ConvertAll(static segment => segment.Segment);
        if (!AdsManager.IsNull)
        {
            AdsManager.Instance.SetUserSegment(ids);
        }
        AnalyticsController.Instance.SetSegment(string.Join(';', ids));
        TrackSegmentsAsEvents(segments);
    }

    /// <summary>The dialog of an offer has opened.</summary>
    public void OnSaleActivate(StoreBundleItem? bundle) => TrackSale(bundle);

    /// <summary>An offer was made, whatever it looks like.</summary>
    public void OnOfferActivate(string offerId) =>
        FindInstance<OfferInstanceAttribute>(AttributeNames.OfferInstance, offerId)?.Get<IntegerAttribute>(OfferInstanceAttribute.Shows).Apply(1);

    /// <param name="price">In US dollars.</param>
    public void OnPurchase(StoreBundleItem bundle, double price)
    {
        IapAttribute all = Get<IapAttribute>(AttributeNames.Iap);
        CountPurchase(all, price);
        DoubleDateAttributeArray least = all.Get<DoubleDateAttributeArray>(IapAttribute.Minimum), most = all.Get<DoubleDateAttributeArray>(IapAttribute.Maximum);
        if (least.GetValue() is var known && (known == 0 || price < known))
        {
            least.SetValue(price);
        }
        if (price > most.GetValue())
        {
            most.SetValue(price);
        }
        LogAttribute(bundle.Id);
        if (FindInstance<IapInstanceAttribute>(AttributeNames.IapInstance, bundle.Id) is { } instance)
        {
            CountPurchase(instance, price);
        }
        UpdateSegments();
    }

    /// <summary>The event collector's client hears of new settings later. Before that, it would drop the event of a new segment.</summary>
    private async Task UpdateSegmentsSoon()
    {
        await Wait.Frame();
        UpdateSegments();
    }

    private static string InstanceName(string format, string id) => string.Format(format, id).ToLowerInvariant();

    private static void CountShow(PurchasesAttribute purchases)
    {
        purchases.Get<IntegerDateAttributeArray>(PurchasesAttribute.Shows).Apply(1);
        purchases.Get<IntegerAttribute>(PurchasesAttribute.AllShows).Apply(1);
        purchases.Get<CompositeDateAttributeArray>(PurchasesAttribute.Conversion).ApplyKey(1);
    }

    private static void CountPurchase(PurchasesAttribute purchases, double price)
    {
        purchases.Get<DoubleDateAttributeArray>(PurchasesAttribute.Revenue).Apply(price);
        purchases.Get<DoubleAttribute>(PurchasesAttribute.AllRevenue).Apply(price);
        purchases.Get<IntegerDateAttributeArray>(PurchasesAttribute.Buys).Apply(1);
        purchases.Get<IntegerAttribute>(PurchasesAttribute.AllBuys).Apply(1);
        purchases.Get<CompositeDateAttributeArray>(PurchasesAttribute.Conversion).ApplyValue(1);
    }

    /// <summary>A bundle without an attribute of its own is a slip in the configuration. This shows it.</summary>
    private void LogAttribute(string? id) => Host.Current.Log.Write(
        $"[Attributes] Track attribute data with id {id}\nAttributes in container\n"
        + string.Concat(_container.Attributes().Select(static one => $"attribute = {one.Key}    type = {one.Value.GetType().Name}")));

    private void FillAttributes()
    {
        _dataProvider.UpdateData(GameSettings.Instance.SegmentationSettings.GetData());
        AddInstances(
            AttributeNames.IapInstance,
            PurchasesHelper.GetAllBundleItems().Select(static bundle => bundle.Id),
            static name => new IapInstanceAttribute(name));
        AddInstances(
            AttributeNames.OfferInstance,
            GameSettings.Instance.OffersSettings.Sets.Select(static set => set.OfferId),
            static name => new OfferInstanceAttribute(name));
    }

    /// <summary>Those that are there already keep what they know.</summary>
    private void AddInstances<T>(string format, IEnumerable<string?> ids, Func<string, T> make) where T : class, IAttribute
    {
        foreach (string name in ids.Where(static id => !string.IsNullOrEmpty(id)).Select(id => InstanceName(format, id!)).Distinct())
        {
            Add(name, make(name));
        }
    }

    /// <summary>Null for what is not in the catalogue, like a set that only holds other offers.</summary>
    private T? FindInstance<T>(string format, string? id) where T : class =>
        id is null ? null : _container.Attributes().GetValueOrDefault(InstanceName(format, id)) as T;

    private void TrackSale(StoreBundleItem? bundle)
    {
        if (bundle is null)
        {
            return;
        }
        CountShow(Get<IapAttribute>(AttributeNames.Iap));
        if (FindInstance<IapInstanceAttribute>(AttributeNames.IapInstance, bundle.Id) is { } instance)
        {
            CountShow(instance);
        }
        UpdateSegments();
    }

    /// <summary>Each segment that the player has come into since the last time is an event.</summary>
    private void TrackSegmentsAsEvents(List<SegmentModel> segments)
    {
        List<string> previous = _dataService.GetObject<List<string>>(LocalPrefsKeys.SegmentationTrackedSegments) ?? [];
        List<string> current = [.. segments.Select(static segment => segment.AnalyticsName).Where(static name => !string.IsNullOrEmpty(name))];
        foreach (string name in current.Where(name => !previous.Contains(name)))
        {
            AnalyticsController.Instance.TrackUpdatedSegment(GameSettings.Instance.SegmentationSettings.AnalyticsPrefix + name);
        }
        _dataService.SetObject(LocalPrefsKeys.SegmentationTrackedSegments, current);
    }
}
