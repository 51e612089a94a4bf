namespace Extensions.Localization;

/// <summary>Brings the texts into the game. Place it in the first scene with both properties set.</summary>
public sealed class Localization : KilnSingleton<Localization>
{
    public LanguageSettings? Settings { get; set; }

    public IActualLanguageProvider? ActualLanguageProvider { get; set; }

    /// <summary>Null only while nobody has given this object its two properties.</summary>
    public ILocalizationController Controller { get; private set; } = null!;

    /// <summary>Picks the language. Whoever sets the properties late calls it again.</summary>
    public override void OnAwake()
    {
        if (Settings is not null && ActualLanguageProvider is not null)
        {
            Controller = new LocalizationController(Settings, ActualLanguageProvider);
        }
    }
}
