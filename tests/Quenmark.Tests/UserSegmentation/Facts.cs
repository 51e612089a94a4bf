/*
 * Sets up a small game for the segmentation tests: a headless host, a provider of segments and a
 * manager over a handful of attributes. Facts is itself the attribute container that the manager
 * is built with. Restart replaces the attributes and the manager but keeps Host and Segments, so
 * only what was stored through the host survives. An attribute fetched before Restart belongs to
 * the old manager; fetch it again afterwards.
 */
using Kiln;
using Quenmark.UserSegmentation;
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.Tests.UserSegmentation;

/// <summary>A game that knows a few things about its player.</summary>
internal sealed class Facts : IAttributeContainer, IDisposable
{
    private Dictionary<string, IAttribute> _attributes = [];

    /// <summary>
    /// Host and Segments are set by their initializers, which run before this body, so Restart can
    /// already use them.
    /// </summary>
    public Facts() => Restart();

    public HeadlessHost Host { get; } = new();
    public SegmentDataProvider Segments { get; } = new();
    public ISegmentationManager Manager { get; private set; } = null!;

    /// <summary>
    /// These look the attribute up in the current manager on each access, so they stay right after
    /// a Restart.
    /// </summary>
    public IntegerAttribute Coins => Manager.Get<IntegerAttribute>("Coins");
    public StringAttribute Network => Manager.Get<StringAttribute>("Network");
    public IntegerDateAttributeArray Starts => Manager.Get<IntegerDateAttributeArray>("Starts");
    public IntegerDateAttributeArray Days => Manager.Get<IntegerDateAttributeArray>("Days");

    /// <summary>The program ends and starts over; what was stored is still there.</summary>
    public void Restart()
    {
        // The new dictionary has to be in place before the manager is built, since Attributes
        // hands out whatever this field holds.
        _attributes = new Dictionary<string, IAttribute>()
            .BindAttribute("Coins", new IntegerAttribute("Coins"))
            .BindAttribute("Odds", new DoubleAttribute("Odds"))
            .BindAttribute("Paid", new BooleanAttribute("Paid"))
            .BindAttribute("Network", new StringAttribute("Network"))
            .BindAttribute("Starts", new IntegerDateAttributeArray("Starts", fillEmpty: false))
            .BindAttribute("Days", new IntegerDateAttributeArray("Days", fillEmpty: true))
            .BindAttribute("Shop", new ShopFacts("Shop"));
        Manager = SegmentationManagerBuilder.Default
            .UseAttributeContainer(this)
            .UseDataProvider(Segments)
            .UsePrefsDataService()
            .UseDefaultLoggerFactory()
            .UseDefaultStringAttributeTypes()
            .Build();
    }

    public Dictionary<string, IAttribute> Attributes() => _attributes;

    public void Dispose() => Host.Dispose();

    internal sealed class ShopFacts : AttributeGroup<double>
    {
        /// <summary>
        /// The children are reached through the group's key, as in shop.visits and shop.sales.
        /// </summary>
        public ShopFacts(string key) : base(key) => Combine("Visits", new IntegerDateAttributeArray("Visits", fillEmpty: false))
            .Combine("Sales", new CompositeDateAttributeArray("Sales", fillEmpty: false));

        public override double GetValue() => SumOfChildren();
    }
}
