/*
 * Carries the settings components configured for one level and picks the tutorial kind out of
 * them. The kind is worked out at each read and stays out of the JSON.
 */
using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

public sealed class TutorialLevelInfo
{
    [Required] public SettingsComponentMap Components = [];

    /// <summary>The hardest kind that is there, or null.</summary>
    [JsonIgnore]
    public ISettingsComponent? TutorialLevelType =>
        Components.GetComponent<HardTutorialSettingsComponent>()
        ?? Components.GetComponent<NormalTutorialSettingsComponent>()
        ?? (ISettingsComponent?)Components.GetComponent<LiteTutorialSettingsComponent>();
}
