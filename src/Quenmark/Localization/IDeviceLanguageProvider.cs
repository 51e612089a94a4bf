namespace Extensions.Localization;

public interface IDeviceLanguageProvider
{
    /// <summary>Unknown when the device does not say.</summary>
    Language GetDeviceLanguage();
}
