using Norvale.Data;
using Norvale.Services;

namespace Norvale.GamePlacements;

/// <summary>Opens at most one offer at each moment that a <see cref="PlacementType"/> names.</summary>
public sealed class Placements
{
    /// <summary>Forgets what was shown, how often and when.</summary>
    public static void ResetOrdersData() => DataServices.Local.Delete(LocalPrefsKeys.PlacementsData);
}
