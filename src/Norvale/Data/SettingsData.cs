using Extensions.Localization;
using Kiln;
using Norvale.Services.Localization;
using Quenmark.DataServices;

namespace Norvale.Data;

/// <summary>How the player has set up the game.</summary>
public sealed class SettingsData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const string SoundKey = "_soundActivityPlayerSystemSettings";
    private const string MusicKey = "_musicActivityPlayerSystemSettings";
    private const string LocaleKey = "_localeNamePlayerSystemSettings";
    private const string SessionKey = "_SessionNumber";
    private const string LastLaunchKey = "_LastLaunchGameTime";
    private const string AccountLinkKey = "_SocialSyncEnabled";

    private static readonly HostLocal<List<string>> Locales = new(static () =>
        [.. Localization.Instance.Controller.GetLanguagesList().Select(LanguageHelper.GetLanguageCode)]);

    public event Action<bool>? OnSocialSyncChange;

    /// <summary>The codes of the languages that the player can choose.</summary>
    public static List<string> AllLocales => Locales.Value;

    /// <summary>The same as the game's own codes.</summary>
    public List<string> AllGameLocales => field ??= AllLocales.ConvertAll(GLM.ToGameCode);

    public bool SoundActivity
    {
        get => GetState(SoundKey, true);
        set => SetState(SoundKey, value);
    }

    public bool MusicActivity
    {
        get => GetState(MusicKey, true);
        set => SetState(MusicKey, value);
    }

    /// <summary>The game's code of the player's language, empty before the first start. Setting it switches all texts.</summary>
    public string LocaleName
    {
        get => dataService.GetString(LocaleKey);
        set
        {
            SetLocalName(value);
            Localization.Instance.Controller.SetLanguage(LanguageHelper.GetLanguage(OriginalLocaleName));
        }
    }

    public string OriginalLocaleName => GLM.ToOriginalCode(LocaleName);

    /// <summary>How often the game was started.</summary>
    public int SessionNumber
    {
        get => dataService.GetInt(SessionKey);
        set => dataService.SetInt(SessionKey, value);
    }

    public DateTime LastLaunchGameTime
    {
        get => dataService.GetDateTime(LastLaunchKey);
        set => dataService.SetDateTime(LastLaunchKey, value);
    }

    /// <summary>Stores the language without switching to it.</summary>
    public void SetLocalName(string code) => dataService.SetString(LocaleKey, code);

    public bool IsAccountLinked() => dataService.GetBool(AccountLinkKey, false);

    public void SetAccountLinked(bool isLinked) => dataService.SetBool(AccountLinkKey, isLinked);

    public void OnAuthStatusChange(bool isAuth)
    {
        SetAccountLinked(isAuth);
        OnSocialSyncChange?.Invoke(isAuth);
    }

    public bool GetState(string key, bool defaultValue) => dataService.Has(key) ? dataService.GetInt(key) == 1 : defaultValue;

    public void SetState(string key, bool value) => dataService.SetInt(key, value ? 1 : 0);
}
