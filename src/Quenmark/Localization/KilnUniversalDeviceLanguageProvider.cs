using Kiln;

namespace Extensions.Localization;

/// <summary>Takes the device's plain language, without a country.</summary>
public sealed class KilnUniversalDeviceLanguageProvider : IDeviceLanguageProvider
{
    public Language GetDeviceLanguage() => LanguageHelper.ToLocalizationLanguage(Host.Current.Device.SystemLanguage);
}
