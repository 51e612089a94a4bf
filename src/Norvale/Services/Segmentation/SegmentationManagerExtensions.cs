using Kiln;
using Quenmark.UserSegmentation;

namespace Norvale.Services.Segmentation;

public static class SegmentationManagerExtensions
{
    /// <summary>Null for a condition that may hold. An empty one holds for all.</summary>
    public static string? DescribeFault(this ISegmentationManager segmentation, string condition) =>
        condition.Length > 0 && segmentation.FindFault(condition) is { } fault ? $"The condition [{condition}] cannot be understood. {fault}." : null;

    /// <summary>A condition that nobody can evaluate does not hold: a slip in the configuration must not stop the game.</summary>
    public static bool Holds(this ISegmentationManager segmentation, string condition)
    {
        try
        {
            return segmentation.ExecuteCondition(condition);
        }
        catch (Exception failure)
        {
            Host.Current.Log.WriteOnce($"The condition [{condition}] cannot be evaluated. {failure.Message}", LogKind.Warning, cause: condition);
            return false;
        }
    }
}
