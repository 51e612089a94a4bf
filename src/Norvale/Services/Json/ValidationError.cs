namespace Norvale.Services.Json;

/// <param name="Path">Where the value stands in the JSON text.</param>
public sealed record ValidationError(string Message, string Path, int LineNumber, int LinePosition);
