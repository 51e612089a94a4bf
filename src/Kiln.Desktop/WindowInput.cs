/*
 * Translates SDL events into posts to the host's pointer and keyboard. Handle chooses by the kind
 * of event: mouse positions pass through ToWorld, keys through FindKey, and whatever matches no
 * case is dropped. ToWorld reads PixelDensity and the host's size and scale at the moment of the
 * event, so these must be current before Handle is called.
 */
using System.Numerics;
using SDL;

namespace Kiln.Desktop;

/// <summary>Hands what the player does to the host, every single event in its order.</summary>
internal sealed class WindowInput(Host host)
{
    /// <summary>Pixels for each unit in which the desktop counts.</summary>
    public float PixelDensity { get; set; } = 1;

    /// <summary>
    /// Does not ask IsForFullScreen: Alt+Enter going down would be posted as Key.Enter, so the
    /// caller has to decide whether such an event comes here.
    /// </summary>
    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                host.Pointer.Post(PointerEventKind.Move, ToWorld(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                host.Pointer.Post(PointerEventKind.Down, ToWorld(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                host.Pointer.Post(PointerEventKind.Up, ToWorld(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                host.Pointer.PostWheel(e.wheel.y, ToWorld(e.wheel.mouse_x, e.wheel.mouse_y));
                break;
            // Typed characters arrive here and not as keys. FindKey answers null for a plain A, C,
            // X or V, so a letter is not posted twice.
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                host.Keyboard.Post(e.text.GetText() ?? "");
                break;
            // A null key fails the pattern and posts nothing, as when Enter is released. Shift
            // with Left posts Key.Left with selects true.
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP when FindKey(e.key) is { } key:
                host.Keyboard.Post(key, selects: (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0);
                break;
        }
    }

    /// <summary>F11 and Alt+Enter fill the screen with the window, and give it its size back.</summary>
    public static bool IsForFullScreen(in SDL_KeyboardEvent e) =>
        e.key == SDL_Keycode.SDLK_F11 || e.key == SDL_Keycode.SDLK_RETURN && (e.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    /// <summary>The back key counts when it is released, the others when they go down or repeat.</summary>
    private static Key? FindKey(in SDL_KeyboardEvent e) => (e.key, (bool)e.down) switch
    {
        (SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK, false) => Key.Back,
        (SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER, true) => Key.Enter,
        (SDL_Keycode.SDLK_BACKSPACE, true) => Key.Backspace,
        (SDL_Keycode.SDLK_DELETE, true) => Key.Delete,
        (SDL_Keycode.SDLK_LEFT, true) => Key.Left,
        (SDL_Keycode.SDLK_RIGHT, true) => Key.Right,
        (SDL_Keycode.SDLK_HOME, true) => Key.Home,
        (SDL_Keycode.SDLK_END, true) => Key.End,
        (SDL_Keycode.SDLK_A, true) when IsCommand(e) => Key.SelectAll,
        (SDL_Keycode.SDLK_C, true) when IsCommand(e) => Key.Copy,
        (SDL_Keycode.SDLK_X, true) when IsCommand(e) => Key.Cut,
        (SDL_Keycode.SDLK_V, true) when IsCommand(e) => Key.Paste,
        _ => null,
    };

    /// <summary>
    /// One common bit is enough, so the left and the right modifier key both count, also together
    /// with others.
    /// </summary>
    private static bool IsCommand(in SDL_KeyboardEvent e) =>
        (e.mod & (OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL)) != 0;

    private Vector2 ToWorld(float x, float y)
    {
        // SDL measures from the top left corner downwards, the world from the centre upwards. With
        // density 2 and a window of 800 x 600 pixels, the mouse at (300, 100) is pixel (600, 200),
        // thus (200, -100) from the centre, and (200, 100) after the flip, before the division by
        // the scale.
        Vector2 fromCentre = new Vector2(x, y) * PixelDensity - host.Pixels / 2;
        return new Vector2(fromCentre.X, -fromCentre.Y) / (host.PixelScale * Node.UnitsPerWorld);
    }
}
