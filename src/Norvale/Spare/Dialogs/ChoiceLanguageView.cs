using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Modules;

namespace Norvale.Dialogs;

/// <summary>Fills a drop-down with the languages of the game. A choice counts at once.</summary>
public sealed class ChoiceLanguageView : BaseComponent<DropDown>
{
    private static SettingsData Settings => PlayerInventory.Instance.LocalPlayerData.Settings;

    protected override void OnStart()
    {
        Component.Options = SettingsData.AllLocales.ConvertAll(static locale =>
            Localization.Instance.Controller.Get(LanguageDialogController.LocaleTemplate + locale));
        Component.SelectedIndex = Settings.AllGameLocales.IndexOf(Settings.LocaleName);
        Component.Changed += static index => Settings.LocaleName = Settings.AllGameLocales[index];
    }
}

/// <summary>Once makes a list as high as all languages need.</summary>
public sealed class LayoutChoiceLanguage : Trait
{
    public required float HeightOneElement { get; init; }

    protected override void OnStart()
    {
        Node.Size = Node.Size with { Y = HeightOneElement * Localization.Instance.Controller.GetLanguagesList().Count };
        Destroy();
    }
}
