using SDL;

namespace Kiln.Desktop;

/// <summary>The player's machine.</summary>
internal sealed class DesktopDevice : Device
{
    public override string ClipboardText
    {
        get => SDL3.SDL_GetClipboardText() ?? "";
        set => SDL3.SDL_SetClipboardText(value);
    }

    protected override bool OpenSafeLink(string address) => SDL3.SDL_OpenURL(address);
}
