using Kiln;

namespace Extensions.Localization;

/// <summary>Takes the device's whole language tag, with the country.</summary>
public sealed class AndroidDeviceLanguageProvider : IDeviceLanguageProvider
{
    public Language GetDeviceLanguage() => LanguageHelper.GetLanguage(Host.Current.Device.Language.ToLowerInvariant());
}
