using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>Facts about the machine and the program, and the few things that a game asks of its desktop.</summary>
public class Device
{
    /// <summary>Of a screen whose content is not enlarged.</summary>
    public const float UsualDpi = 160;

    public string ProductName { get; set; } = "";
    public string AppId { get; set; } = "";
    public string AppVersion { get; set; } = typeof(Device).Assembly.GetName().Version!.ToString(3);

    /// <summary>The kind of machine. Never its own name: that often tells whose it is.</summary>
    public string Model { get; set; } = "Desktop";
    public string OperatingSystem { get; set; } = RuntimeInformation.OSDescription;
    public string Processor { get; set; } = $"{RuntimeInformation.ProcessArchitecture} x {Environment.ProcessorCount}";
    public string GraphicsCard { get; set; } = "";

    /// <summary>In megabytes.</summary>
    public int Memory { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>In megabytes; 0 if unknown.</summary>
    public int GraphicsMemory { get; set; }

    /// <summary>The player's language as the system names it, like <c>pt-BR</c>.</summary>
    public string Language { get; set; } = FindLanguage();

    public SystemLanguage SystemLanguage => SystemLanguages.Of(Language);

    /// <summary>Of the screen that shows the window.</summary>
    public float Dpi { get; set; } = UsualDpi;

    /// <summary>Pixels that notches and round corners take from each side.</summary>
    public Insets SafeInsets { get; set; }

    /// <summary>Of the whole screen, not of the window.</summary>
    public Vector2 ScreenPixels { get; set; } = new(720, 1280);

    /// <summary>May be read in every frame. Set it to play offline.</summary>
    public Reachability Reachability { get; set; } = Reachability.LocalNetwork;

    /// <summary>
    /// Ads, store, settings and the like are stand-ins on this machine. Whoever needs only them asks <see cref="HasServices"/>,
    /// and goes on without a network.
    /// </summary>
    public bool HasLocalServices { get; set; }

    public bool HasServices => HasLocalServices || Reachability != Reachability.None;

    /// <summary>Keeps the screen from going dark while nobody touches it.</summary>
    public virtual bool StaysAwake { get; set; }

    public virtual string ClipboardText { get; set; } = "";

    /// <summary>Opens a page or a mail in the player's own programs. Says false for everything else than http, https and mailto.</summary>
    public bool OpenLink(string address)
    {
        bool isSafe = WebClient.IsWebAddress(address) || address.StartsWith("mailto:", StringComparison.OrdinalIgnoreCase);
        return isSafe && OpenSafeLink(address);
    }

    protected virtual bool OpenSafeLink(string address) => false;

    /// <summary>Without culture data, only the environment knows: <c>de_AT.UTF-8</c> is de-AT.</summary>
    private static string FindLanguage()
    {
        string? named = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static name => name?.Length > 1);
        string language = (named ?? CultureInfo.InstalledUICulture.Name).Split('.', '@')[0].Replace('_', '-');
        return language is "" or "C" or "POSIX" ? "en-US" : language;
    }
}

public enum Reachability
{
    None,
    MobileNetwork,
    LocalNetwork,
}
