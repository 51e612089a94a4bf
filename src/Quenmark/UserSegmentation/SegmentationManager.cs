/*
 * Passes each question to the collaborator that can answer it and keeps no state of its own.
 * Choosing segments joins two of them: the groups come from the data provider, and their
 * conditions go to the condition executor.
 */
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Attribution.Attributes;
using Quenmark.UserSegmentation.Conditions;

namespace Quenmark.UserSegmentation;

public sealed class SegmentationManager(
    ISegmentDataProvider segmentDataProvider,
    IAttributeProvider attributeProvider,
    IAttributeCalculator attributeCalculator,
    IConditionExecutor conditionExecutor) : ISegmentationManager
{
    public T Get<T>(string name) => attributeProvider.Get<T>(name);

    public T? Add<T>(string name, T attribute) where T : class, IAttribute => attributeProvider.Add(name, attribute);

    public IAttributeObject? Get(string name) => attributeProvider.Get(name);

    /// <summary>
    /// Each call takes the current groups and runs their conditions again, so the answer can change
    /// between calls.
    /// </summary>
    public SegmentResult GetSegmentData() => SegmentResult.Choose(segmentDataProvider.GetSegmentGroups(), ExecuteCondition);

    public object CalculateAttribute(string expression) => attributeCalculator.CalculateAttribute(expression, out _);

    public bool ExecuteCondition(string condition) => conditionExecutor.Execute(condition);

    public string? FindFault(string condition) => conditionExecutor.FindFault(condition);
}
