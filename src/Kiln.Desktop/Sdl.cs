using SDL;

namespace Kiln.Desktop;

/// <summary>Answers of the native library, checked in one place.</summary>
internal static class Sdl
{
    public static void Check(bool worked, string call)
    {
        if (!worked)
        {
            throw Failure(call);
        }
    }

    public static DesktopException Failure(string call) => new($"{call}: {SDL3.SDL_GetError()}");
}
