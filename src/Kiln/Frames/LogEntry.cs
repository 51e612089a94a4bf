namespace Kiln;

/// <param name="Stack">Where it came from; empty where that does not matter.</param>
/// <param name="Time">Game time in seconds.</param>
public sealed record LogEntry(LogKind Kind, string Text, string Stack = "", double Time = 0, long Frame = 0);
