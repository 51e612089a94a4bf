/*
 * Turns the program's arguments into window options and an optional reminder id, in one pass from
 * left to right. Read starts from the default options and copies them with one change per
 * recognised switch, so an empty argument list gives the defaults. It gives up at the first
 * argument it cannot use, and the caller then prints Help.
 */
using System.Globalization;
using System.Numerics;
using Kiln.Desktop;

namespace Norvale.Desktop;

/// <summary>What the player may ask for when starting the game.</summary>
internal static class CommandLine
{
    public const string Help = """
        Norvale, a journey through crosswords.

          --size 720x1280    the size of the window
          --processor        draw without the graphics card
          --opengl           draw through OpenGL, even without a graphics card
          --silent           open no sound device
          --reminder 1041112 the reminder with this id in Notifications.json has opened the game

        Your progress is stored in your folder for application data; NORVALE_DATA names another folder.
        """;

    /// <summary>Null when something is not understood, or when help is wanted.</summary>
    public static WindowOptions? Read(string[] arguments, out int? reminder)
    {
        WindowOptions options = new();
        // An out value must be set before any return. It also keeps what was read before a
        // failure, so it means something only when the options are not null.
        reminder = null;
        for (int i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                // The guards belong to the match: a missing or malformed size skips this case and
                // lands in default.
                case "--size" when i + 1 < arguments.Length && ReadSize(arguments[i + 1]) is { } size:
                    options = options with { Size = size };
                    // Steps over the value, which would otherwise be read as a switch of its own
                    // and refused.
                    i++;
                    break;
                case "--reminder" when i + 1 < arguments.Length && int.TryParse(arguments[i + 1], NumberStyles.None, CultureInfo.InvariantCulture, out int number):
                    reminder = number;
                    i++;
                    break;
                case "--processor":
                    // This and --opengl set the same property, so the later one wins.
                    options = options with { Renderer = Renderer.Processor };
                    break;
                case "--opengl":
                    options = options with { Renderer = Renderer.OpenGl };
                    break;
                case "--silent":
                    options = options with { IsSilent = true };
                    break;
                default:
                    return null;
            }
        }
        return options;
    }

    /// <summary>
    /// Takes "720x1280" apart into 720 and 1280. NumberStyles.None admits digits only, so
    /// "+720x1280", "720 x 1280" and "720x" give null, as does a side outside 100 to 16000.
    /// </summary>
    private static Vector2? ReadSize(string text)
    {
        string[] sides = text.Split('x');
        return sides.Length == 2
            && int.TryParse(sides[0], NumberStyles.None, CultureInfo.InvariantCulture, out int width)
            && int.TryParse(sides[1], NumberStyles.None, CultureInfo.InvariantCulture, out int height)
            && width is >= 100 and <= 16000 && height is >= 100 and <= 16000
                ? new Vector2(width, height)
                : null;
    }
}
