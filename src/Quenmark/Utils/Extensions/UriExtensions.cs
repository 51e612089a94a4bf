using System.Diagnostics.CodeAnalysis;
using Kiln;

namespace QuenMark.Utils;

public static class UriExtensions
{
    /// <summary>Whether a file may be downloaded from there: configuration may name a packaged one instead, or nonsense.</summary>
    public static bool IsWellFormedWebAddress([NotNullWhen(true)] this string? address) =>
        Uri.IsWellFormedUriString(address, UriKind.Absolute) && WebClient.IsWebAddress(address);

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
