using System.Text;

namespace Kiln;

/// <summary>What came back from the web. A request never throws; it says here what went wrong.</summary>
/// <param name="Status">0 when nobody answered.</param>
/// <param name="Body">Empty when it went into a file.</param>
/// <param name="Date">The server's clock.</param>
/// <param name="Error">Empty after a success.</param>
public sealed record WebReply(WebResult Result, int Status, byte[] Body, DateTimeOffset? Date = null, string Error = "")
{
    public bool IsSuccess => Result == WebResult.Success;

    /// <summary>Without the mark that some editors put before it.</summary>
    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');
}

public enum WebResult
{
    Success,

    /// <summary>Nobody answered in time, or the address is none that may be asked.</summary>
    ConnectionError,

    /// <summary>The server answered that it would not.</summary>
    HttpError,

    /// <summary>The server's answer broke off or is damaged.</summary>
    DataError,

    /// <summary>The server answered with more than was allowed.</summary>
    TooLong,
}
