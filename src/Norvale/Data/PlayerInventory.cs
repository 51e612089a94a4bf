using Norvale.Services;
using QuenMark.Utils;

namespace Norvale.Data;

/// <summary>All that belongs to the player.</summary>
public sealed class PlayerInventory : Singleton<PlayerInventory>
{
    private PlayerInventory()
    {
    }

    public LocalPlayerData LocalPlayerData { get; } = new(DataServices.Local);

    public CloudPlayerData CloudPlayerData { get; } = new(DataServices.Local);
}
