using Kiln;

namespace Norvale.Services.Localization;

public static class ClassInitializerByReflection
{
    /// <summary>For code that needs texts before a scene has brought them. False when there are none.</summary>
    public static bool TryInitLocalization(Extensions.Localization.Localization localization)
    {
        try
        {
            localization.Settings = GameLanguages.Settings;
            localization.ActualLanguageProvider = new ActualLanguageProvider();
            localization.OnAwake();
            return true;
        }
        catch (IOException)
        {
            Host.Current.Log.Write("Can't take initialization data for package class 'Localization'", LogKind.Error);
            return false;
        }
    }
}
