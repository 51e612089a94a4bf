namespace QuenMark.Utils;

/// <summary>Joins parts of an address with one slash between them.</summary>
public static class UrlPath
{
    public static string Combine(string uri1, string uri2) => uri1.TrimEnd('/') + "/" + uri2.TrimStart('/');

    /// <summary>A single part comes back as it is.</summary>
    public static string Combine(params string[]? uris) => uris switch
    {
        null or [] => "",
        [string only] => only,
        [string first, .. string[] others] => first.TrimEnd('/') + string.Concat(others.Select(static part => "/" + part.TrimStart('/'))),
    };
}
