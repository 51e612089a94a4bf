namespace Kiln;

public enum LogKind
{
    Info,
    Warning,
    Error,

    /// <summary>Something that cannot be was so.</summary>
    Assert,
    Exception,
}
