using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>Facts about the machine and the program, and the two things that a game asks of its desktop.</summary>
public class Device
{
    public string ProductName { get; set; } = "Norvale";
    public string AppId { get; set; } = "com.quenmark.norvale";
    public string AppVersion { get; set; } = "1.0.0";
    public string Model { get; set; } = Environment.MachineName;
    public string OperatingSystem { get; set; } = RuntimeInformation.OSDescription;

    /// <summary>The player's language as the system names it, like <c>pt-BR</c>.</summary>
    public string Language { get; set; } = CultureInfo.InstalledUICulture.Name;

    public SystemLanguage SystemLanguage => SystemLanguages.Of(Language);

    public float Dpi { get; set; } = 160;

    /// <summary>Pixels that notches and round corners take from each side.</summary>
    public Insets SafeInsets { get; set; }

    public Vector2 ScreenPixels { get; set; } = new(720, 1280);

    public Reachability Reachability { get; set; } = Reachability.LocalNetwork;

    public virtual string ClipboardText { get; set; } = "";

    /// <summary>Opens a page or a mail in the player's own programs. Says false for everything else than http, https and mailto.</summary>
    public bool OpenLink(string address)
    {
        bool isSafe = WebClient.IsWebAddress(address) || address.StartsWith("mailto:", StringComparison.OrdinalIgnoreCase);
        return isSafe && OpenSafeLink(address);
    }

    protected virtual bool OpenSafeLink(string address) => false;
}
