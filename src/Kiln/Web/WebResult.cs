namespace Kiln;

public enum WebResult
{
    Success,

    /// <summary>Nobody answered in time, or the address is none that may be asked.</summary>
    ConnectionError,

    /// <summary>The server answered that it would not.</summary>
    HttpError,
}
