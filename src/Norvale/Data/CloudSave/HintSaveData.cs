namespace Norvale.Data;

/// <param name="PlayerItemType">The name of a <see cref="PlayerItem"/>.</param>
/// <param name="HintCount">How many the player holds.</param>
public sealed record HintSaveData(string PlayerItemType, int HintCount)
{
    internal PlayerItem PlayItem => Enum.TryParse(PlayerItemType, out PlayerItem item) ? item : PlayerItem.None;
}
