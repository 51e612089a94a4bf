using System.Collections.Concurrent;

namespace Quenmark.BiAnalytics.SavedData;

/// <summary>As it is stored: every value is a text.</summary>
internal sealed class InternalData
{
    public ConcurrentDictionary<string, string> Data = new();
}
