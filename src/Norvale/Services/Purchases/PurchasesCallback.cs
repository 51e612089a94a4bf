using Kiln;

namespace Norvale.Services.Purchases;

/// <summary>What the buyer wants to do when a purchase is granted.</summary>
/// <param name="BeforeAwardingCallback">Whether the purchase has succeeded. The player does not have the items yet.</param>
/// <param name="FillAnimationCallback">Puts the flights of the items into the sequence, which then plays.</param>
/// <param name="AfterAwardingCallback">Whether the purchase has succeeded, and that sequence.</param>
public sealed record PurchasesCallback(
    Action<bool>? BeforeAwardingCallback = null,
    Action<Sequence>? FillAnimationCallback = null,
    Action<bool, Tween?>? AfterAwardingCallback = null);
