/*
 * Holds one remote switch for the BI test validator. An update that finds it true writes a local
 * flag, while false writes nothing and so leaves the stored choice alone.
 */
using System.ComponentModel.DataAnnotations;
using Norvale.Data;
using Norvale.Services;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_test_settings", LocalePath = "Technical")]
public sealed class TestSettings : BaseRemoteConfigSettingsGeneric<TestSettings>
{
    [Required] public bool BiTestValidatorIsActive;

    /// <summary>Once on, it stays on: the developers' panel turns it off.</summary>
    protected override Task UpdateInternal()
    {
        if (BiTestValidatorIsActive)
        {
            DataServices.Local.SetBool(LocalPrefsKeys.DebugIsBiTestValidatorActive, true);
        }
        return Task.CompletedTask;
    }
}
