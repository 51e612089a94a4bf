using SDL;

namespace Kiln.Desktop;

/// <summary>The player's machine.</summary>
internal sealed unsafe class DesktopDevice : Device
{
    public DesktopDevice()
    {
        Dpi *= SDL3.SDL_GetDisplayContentScale(SDL3.SDL_GetPrimaryDisplay());
        Language = FindLanguage() ?? Language;
    }

    public override bool StaysAwake
    {
        get => !SDL3.SDL_ScreenSaverEnabled();
        set
        {
            if (value)
            {
                SDL3.SDL_DisableScreenSaver();
            }
            else
            {
                SDL3.SDL_EnableScreenSaver();
            }
        }
    }

    public override string ClipboardText
    {
        get => SDL3.SDL_GetClipboardText() ?? "";
        set => SDL3.SDL_SetClipboardText(value);
    }

    protected override bool OpenSafeLink(string address) => SDL3.SDL_OpenURL(address);

    /// <summary>The first of those that the player prefers.</summary>
    private static string? FindLanguage()
    {
        int count;
        SDL_Locale** locales = SDL3.SDL_GetPreferredLocales(&count);
        if (locales is null)
        {
            return null;
        }
        string? language = count > 0 ? SDL3.PtrToStringUTF8(locales[0]->language) : null;
        string? country = count > 0 ? SDL3.PtrToStringUTF8(locales[0]->country) : null;
        SDL3.SDL_free(locales);
        return country is null ? language : $"{language}-{country}";
    }
}
