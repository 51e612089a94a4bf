namespace Kiln;

public enum WebResult
{
    Success,

    /// <summary>Nobody answered in time, or the address is none that may be asked.</summary>
    ConnectionError,

    /// <summary>The server answered that it would not.</summary>
    HttpError,

    /// <summary>The server answered with something that cannot be used: too much, or damaged.</summary>
    DataError,
}
