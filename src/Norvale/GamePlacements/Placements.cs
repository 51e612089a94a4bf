using Norvale.Services;

namespace Norvale.GamePlacements;

/// <summary>Opens at most one offer at each moment that a <see cref="PlacementType"/> names.</summary>
public sealed class Placements
{
    public const string DataKey = "_PlacementsData";

    /// <summary>Forgets what was shown, how often and when.</summary>
    public static void ResetOrdersData() => DataServices.Local.Delete(DataKey);
}
