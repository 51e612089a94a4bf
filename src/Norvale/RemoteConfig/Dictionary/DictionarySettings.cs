using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>The list of found words and the page that explains one.</summary>
[RemoteConfigSetting("nv_dictionary_settings", LocalePath = "GamePlay")]
public sealed class DictionarySettings : BaseRemoteConfigSettingsGeneric<DictionarySettings>
{
    /// <summary>The id of the level that opens it.</summary>
    [Required, LevelNumber] public int UnlockLevelId;

    [Required] public int GameDictionaryMaxWordsCount;

    /// <summary>The address of the page, with "{0}" for the word.</summary>
    [Required] public LocaleContainer GameWordDescriptionUrls = new();

    [JsonIgnore]
    public bool Unlocked => GameLevelData.Current.ChaptersUnlockedLevelId >= UnlockLevelId;

    public string GetGameWordDescriptionUrl() => GameWordDescriptionUrls.GetCurrentLanguageText(canReturnDefault: false);
}
