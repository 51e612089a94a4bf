namespace Extensions.Localization;

/// <summary>Leaves the answer to the next provider.</summary>
public sealed class iOSDeviceLanguageProvider : IDeviceLanguageProvider
{
    public Language GetDeviceLanguage() => Language.Unknown;
}
