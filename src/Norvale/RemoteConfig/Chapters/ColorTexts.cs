using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>The colours of a configuration, which its schema knows only as texts.</summary>
internal static class ColorTexts
{
    /// <summary>Adds a message for each text that is no colour. True when there was none.</summary>
    public static bool AreColors(IEnumerable<string> texts, List<string> errors)
    {
        int before = errors.Count;
        errors.AddRange(texts.Where(static text => !text.IsColor()).Select(static text => $"'{text}' is no color."));
        return errors.Count == before;
    }
}
