namespace Platform.Advertising;

/// <param name="Kind">What is to be filled.</param>
/// <param name="SlotId">What the partner calls the place.</param>
/// <param name="Width">0 leaves the size to the partner.</param>
/// <param name="Height">0 leaves the size to the partner.</param>
public sealed record BidRequest(BidKind Kind, string SlotId, int Width = 0, int Height = 0);
