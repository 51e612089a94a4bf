using Kiln;
using Quenmark.UserSegmentation;

namespace Norvale.Services.Segmentation;

public static class SegmentationManagerExtensions
{
    /// <summary>A condition that nobody can evaluate does not hold: a slip in the configuration must not stop the game.</summary>
    public static bool Holds(this ISegmentationManager segmentation, string condition)
    {
        try
        {
            return segmentation.ExecuteCondition(condition);
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write($"The condition [{condition}] cannot be evaluated. {failure.Message}", LogKind.Warning);
            return false;
        }
    }
}
