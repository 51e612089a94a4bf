using Kiln;
using Norvale.Looks;
using SkiaSharp;

namespace Norvale.Modules;

/// <param name="Name">The name in the list of presets.</param>
/// <param name="Background">Behind the messages.</param>
/// <param name="Text">The text of everything but messages.</param>
/// <param name="Messages">By kind: info, warning, error, assert, exception.</param>
public sealed record ConsoleColorSchemeConfig(string Name, SKColor Background, SKColor Text, SKColor[] Messages)
{
    public static readonly IReadOnlyList<ConsoleColorSchemeConfig> Presets =
    [
        new("Night", Theme.Rgb(0x10182B), Theme.White,
            [Theme.Rgb(0xE6ECF7), Theme.Rgb(0xFFD36B), Theme.Rgb(0xFFBDB2), Theme.Rgb(0xEFCBFF), Theme.Rgb(0xFFB8D0)]),
        new("Day", Theme.Rgb(0xF5F2EA), Theme.Ink,
            [Theme.Ink, Theme.Rgb(0x7A5200), Theme.Rgb(0xB3261E), Theme.Rgb(0x6A2C91), Theme.Rgb(0xA0144F)]),
    ];

    public SKColor Of(LogKind kind) => Messages[(int)kind];
}

/// <summary>The preset that the developer has chosen.</summary>
public sealed class ColorSchemeProvider(ConsoleSettingsModel settings)
{
    public ConsoleColorSchemeConfig Current =>
        ConsoleColorSchemeConfig.Presets[Math.Clamp(settings.ColorPreset, 0, ConsoleColorSchemeConfig.Presets.Count - 1)];
}
