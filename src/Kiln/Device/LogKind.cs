/*
 * Kinds of log entry; plain text is Info unless told otherwise.
 */
namespace Kiln;

public enum LogKind
{
    Info,
    Warning,
    Error,
    Exception,
}
