using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Quenmark.UserSegmentation;

/// <summary>Keeps facts about the player and answers what follows from them.</summary>
public interface ISegmentationManager
{
    /// <summary>The attribute of a name like <c>Coins</c> or <c>Iap.Revenue</c>, whose letter case does not matter.</summary>
    T Get<T>(string name);

    /// <summary>The attribute now registered under the name: an earlier one stays. Null when that is of another type.</summary>
    T? Add<T>(string name, T attribute) where T : class, IAttribute;

    /// <summary>Null when nothing can be computed from that attribute.</summary>
    IAttributeObject? Get(string name);

    SegmentResult GetSegmentData();

    /// <summary>The value of an expression like <c>[levelscount.sum,7]</c>: a number, a bool or a text.</summary>
    object CalculateAttribute(string expression);

    bool ExecuteCondition(string condition);

    /// <summary>What is wrong with a condition, or null. Whoever asks also reports it.</summary>
    string? FindFault(string condition);
}
