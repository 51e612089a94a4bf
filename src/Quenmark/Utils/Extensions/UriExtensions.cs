namespace QuenMark.Utils;

public static class UriExtensions
{
    /// <summary>The parameters as they stand in the address, not decoded. A name that comes again adds its value after a comma.</summary>
    public static Dictionary<string, string> DecodeQueryParameters(this Uri uri)
    {
        ArgumentNullException.ThrowIfNull(uri);
        Dictionary<string, string> parameters = [];
        foreach (string piece in uri.Query.TrimStart('?').Split(['&', ';'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (piece.Split('=', StringSplitOptions.RemoveEmptyEntries) is [string name, .. string[] rest])
            {
                string value = string.Join('=', rest);
                parameters[name] = parameters.TryGetValue(name, out string? earlier) ? $"{earlier},{value}" : value;
            }
        }
        return parameters;
    }
}
