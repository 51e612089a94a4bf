/*
 * Stores the console's settings in the host's preferences and reports changes. Each property hands
 * its own name down through CallerMemberName; that name makes the key for reading and writing and
 * also picks the enum value for the event. Nothing is cached here: each read goes to the
 * preferences.
 */
using System.Runtime.CompilerServices;
using Kiln;

namespace Norvale.Modules;

/// <summary>
/// Each name must equal that of a property in ConsoleSettingsModel, since the setters parse the
/// property name into this enum. A property without its match here would be stored, and then
/// Enum.Parse would throw.
/// </summary>
public enum ConsoleSettingsPropertyType
{
    TransparencyValue,
    FontSizeValue,
    IsSettingsPaneVisible,
    IsScrollEnabled,
    IsLogsVisible,
    IsExeptionsVisible,
    IsErrorsVisible,
    IsWarningsVisible,
    IsAssertsVisible,
    ColorPreset,
    WidgetDockSide,
    WidgetPosition,
}

/// <summary>How a developer likes the console. It is remembered.</summary>
public sealed class ConsoleSettingsModel
{
    /// <summary>
    /// Raised after the value is stored, so a listener that reads the property gets the new one.
    /// Setting the same value again raises it too.
    /// </summary>
    public event Action<ConsoleSettingsPropertyType>? OnSettingsChangedEvent;

    /// <summary>Of the list, from 0 to 1.</summary>
    public float TransparencyValue
    {
        get => Preferences.GetFloat(Key(), 0.45f);
        set => Set(value);
    }

    public float FontSizeValue
    {
        get => Preferences.GetFloat(Key(), 28);
        set => Set(value);
    }

    public bool IsSettingsPaneVisible
    {
        get => Get();
        set => Set(value);
    }

    /// <summary>The list takes the pointer. Otherwise the game below it does.</summary>
    public bool IsScrollEnabled
    {
        get => Get();
        set => Set(value);
    }

    public bool IsLogsVisible
    {
        // Info messages and exceptions show until turned off; the other kinds are hidden until
        // turned on.
        get => Get(fallback: true);
        set => Set(value);
    }

    public bool IsExeptionsVisible
    {
        get => Get(fallback: true);
        set => Set(value);
    }

    public bool IsErrorsVisible
    {
        get => Get();
        set => Set(value);
    }

    public bool IsWarningsVisible
    {
        get => Get();
        set => Set(value);
    }

    public bool IsAssertsVisible
    {
        get => Get();
        set => Set(value);
    }

    public int ColorPreset
    {
        get => Preferences.GetInt(Key());
        set => Set(value);
    }

    /// <summary>Where the small button stands.</summary>
    public DockSideType WidgetDockSide
    {
        // The side is stored as its number and cast back without a check of the range.
        get => (DockSideType)Preferences.GetInt(Key(), (int)DockSideType.Right);
        set => Set((int)value);
    }

    /// <summary>Along its side, from -1 to 1.</summary>
    public float WidgetPosition
    {
        get => Preferences.GetFloat(Key());
        set => Set(value);
    }

    private static Preferences Preferences => Host.Current.Preferences;

    /// <summary>
    /// The last case takes exceptions and any kind not named above it; SetVisible must divide the
    /// kinds in the same way.
    /// </summary>
    public bool IsVisible(LogKind kind) => kind switch
    {
        LogKind.Info => IsLogsVisible,
        LogKind.Warning => IsWarningsVisible,
        LogKind.Error => IsErrorsVisible,
        LogKind.Assert => IsAssertsVisible,
        _ => IsExeptionsVisible,
    };

    /// <summary>
    /// Goes through the properties, so that each change is stored under its own key and reported.
    /// </summary>
    public void SetVisible(LogKind kind, bool isVisible)
    {
        switch (kind)
        {
            case LogKind.Info:
                IsLogsVisible = isVisible;
                break;
            case LogKind.Warning:
                IsWarningsVisible = isVisible;
                break;
            case LogKind.Error:
                IsErrorsVisible = isVisible;
                break;
            case LogKind.Assert:
                IsAssertsVisible = isVisible;
                break;
            default:
                IsExeptionsVisible = isVisible;
                break;
        }
    }

    /// <summary>
    /// Called from a property without an argument, it gets that property's name: FontSizeValue
    /// gives "csm_FontSizeValue". Renaming a property therefore loses its stored value.
    /// </summary>
    private static string Key([CallerMemberName] string property = "") => "csm_" + property;

    /// <summary>
    /// The name must be passed on, or Key would receive "Get" as its caller. Only a stored 1 counts
    /// as true.
    /// </summary>
    private static bool Get(bool fallback = false, [CallerMemberName] string property = "") =>
        Preferences.GetInt(Key(property), fallback ? 1 : 0) == 1;

    /// <summary>
    /// Stored as 1 or 0 by the overload for int, which also raises the event. Without the name
    /// passed on, that one would see "Set".
    /// </summary>
    private void Set(bool value, [CallerMemberName] string property = "") => Set(value ? 1 : 0, property);

    private void Set(int value, [CallerMemberName] string property = "")
    {
        Preferences.SetInt(Key(property), value);
        // The name must be that of an enum value, so these setters can be called only from
        // matching properties or with such a name.
        OnSettingsChangedEvent?.Invoke(Enum.Parse<ConsoleSettingsPropertyType>(property));
    }

    private void Set(float value, [CallerMemberName] string property = "")
    {
        Preferences.SetFloat(Key(property), value);
        OnSettingsChangedEvent?.Invoke(Enum.Parse<ConsoleSettingsPropertyType>(property));
    }
}
