using Newtonsoft.Json;

namespace Norvale.Services.Json;

/// <summary>How the game reads and writes JSON.</summary>
public static class JsonTools
{
    private static readonly JsonSerializerSettings DefaultSerializerSettings = new() { ReferenceLoopHandling = ReferenceLoopHandling.Ignore };

    /// <summary>For what the game stores.</summary>
    public static JsonSerializerSettings GetDefaultSerializerSettings() => DefaultSerializerSettings;
}
