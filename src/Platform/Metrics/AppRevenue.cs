namespace Platform.Metrics;

/// <summary>A purchase, with the store's proof if there is one.</summary>
/// <param name="Price">In the player's currency.</param>
/// <param name="Currency">Its ISO 4217 code.</param>
public sealed record AppRevenue(decimal Price, string Currency, string? ProductId = null, string? ReceiptData = null, string? Signature = null);
