/*
 * One log line; a non-empty Stack is written out instead of Text.
 */
namespace Kiln;

public sealed record LogEntry(LogKind Kind, string Text, string Stack = "");
