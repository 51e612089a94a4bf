namespace Norvale.Services.Purchases;

/// <summary>How a bundle was paid for.</summary>
/// <param name="AlreadyBought">Whether the store has reported this purchase before.</param>
/// <param name="IsNonConsumable">It is bought once and kept.</param>
/// <param name="FromRewarded">With ads.</param>
/// <param name="Restored">It was not begun in this game.</param>
public readonly record struct SuccessBuyStatusesInfo(
    bool AlreadyBought = false, bool IsNonConsumable = false, bool FromRewarded = false, bool Restored = false);
