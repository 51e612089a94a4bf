/*
 * Collects the parts of a segmentation manager in its fields and joins them in Build. Every step
 * stores one part and returns the same object under the interface of the next step, which fixes
 * the order for callers who start from Default.
 */
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Attribution.Attributes;
using Quenmark.UserSegmentation.Conditions;
using Quenmark.UserSegmentation.Data.Storage;
using Quenmark.UserSegmentation.Logging;

namespace Quenmark.UserSegmentation;

/// <summary>Puts a segmentation manager together, step by step from <see cref="Default"/> to <see cref="Build"/>.</summary>
public sealed class SegmentationManagerBuilder : ISegmentationBuilderAttributeContainer, ISegmentationBuilderDataProvider,
    ISegmentationBuilderDataService, ISegmentationBuilderLogger, ISegmentationBuilderStringTypes, ISegmentationBuilderResult
{
    /// <summary>
    /// One set serves all builders, so it must not be changed; the field it is handed to is typed
    /// as read-only.
    /// </summary>
    private static readonly HashSet<Type> StringDefaultAttributeType = [typeof(StringAttribute)];

    /// <summary>
    /// These fields are null until their step has run. The chain of stage interfaces, not a check
    /// in Build, sees to it that all are set.
    /// </summary>
    private IAttributeContainer _attributeContainer = null!;
    private ISegmentDataProvider _segmentDataProvider = null!;
    private IDataService _dataService = null!;
    private IExpressionLogBuilderFactory _logBuilderFactory = null!;
    private IReadOnlySet<Type> _stringAttributeTypes = null!;

    private SegmentationManagerBuilder()
    {
    }

    /// <summary>
    /// Every reading starts a new builder, so two chains never share parts.
    /// </summary>
    public static ISegmentationBuilderAttributeContainer Default => new SegmentationManagerBuilder();

    public ISegmentationBuilderDataProvider UseAttributeContainer(IAttributeContainer container)
    {
        _attributeContainer = container;
        return this;
    }

    public ISegmentationBuilderDataService UseDataProvider(ISegmentDataProvider provider)
    {
        _segmentDataProvider = provider;
        return this;
    }

    public ISegmentationBuilderLogger UsePrefsDataService() => UseDataService(new PrefsDataService());

    /// <summary>
    /// Takes any data service; UsePrefsDataService goes through here with the usual one.
    /// </summary>
    public ISegmentationBuilderLogger UseDataService(IDataService dataService)
    {
        _dataService = dataService;
        return this;
    }

    public ISegmentationBuilderStringTypes UseDefaultLoggerFactory() =>
        UseLoggerFactory(new ExpressionLogBuilderFactory());

    public ISegmentationBuilderStringTypes UseLoggerFactory(IExpressionLogBuilderFactory factory)
    {
        _logBuilderFactory = factory;
        return this;
    }

    public ISegmentationBuilderResult UseDefaultStringAttributeTypes()
    {
        _stringAttributeTypes = StringDefaultAttributeType;
        return this;
    }

    /// <summary>
    /// The order follows the dependencies: the calculator needs the attributes, and the conditions
    /// need the calculator and the counters. Attributes and counters get the same data service. A
    /// second call makes a new manager around the same container, provider and data service.
    /// </summary>
    public ISegmentationManager Build()
    {
        AttributeProvider attributes = new(_dataService, _attributeContainer);
        AttributeCalculator calculator = new(attributes, _stringAttributeTypes);
        ExpressionCountersProvider counters = new(_dataService);
        ConditionExecutorDefault conditions = new(calculator, _logBuilderFactory, counters);
        return new SegmentationManager(_segmentDataProvider, attributes, calculator, conditions);
    }
}
