using System.Net;
using System.Net.NetworkInformation;
using SDL;

namespace Kiln.Desktop;

/// <summary>The player's machine.</summary>
internal sealed unsafe class DesktopDevice : Device
{
    public DesktopDevice()
    {
        Language = FindLanguage() ?? Language;
        NetworkChange.NetworkAddressChanged += (_, _) => ReadNetwork();
        NetworkChange.NetworkAvailabilityChanged += (_, _) => ReadNetwork();
        Task.Run(ReadNetwork); // it takes longer than a frame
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

    private void ReadNetwork()
    {
        try
        {
            Reachability = NetworkInterface.GetAllNetworkInterfaces().Select(FindReach).Append(Reachability.None).Max();
        }
        catch (NetworkInformationException)
        {
            // What is not known counts as it was.
        }
    }

    /// <summary>What a card leads to. One that says nothing of its state may well work: better a vain try than a game without a network.</summary>
    private static Reachability FindReach(NetworkInterface card)
    {
        bool isConnected = card.OperationalStatus is OperationalStatus.Up or OperationalStatus.Unknown
            && card.NetworkInterfaceType is not (NetworkInterfaceType.Loopback or NetworkInterfaceType.Tunnel)
            && card.GetIPProperties().UnicastAddresses.Any(static own => !own.Address.IsIPv6LinkLocal && !IPAddress.IsLoopback(own.Address));
        bool isMobile = card.NetworkInterfaceType is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2
            || card.Name.StartsWith("ww", StringComparison.Ordinal); // so Linux names its modems
        return !isConnected ? Reachability.None : isMobile ? Reachability.MobileNetwork : Reachability.LocalNetwork;
    }
}
