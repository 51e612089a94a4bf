using Kiln;

namespace Quenmark.Location;

/// <param name="ResponseCode">The status of the answer; 0 without one.</param>
public readonly record struct ResponseLoadLocation(WebResult Result, long ResponseCode, string Text);
