using Kiln;
using Norvale.Looks;
using Quenmark.BuildInfo;

namespace Norvale.Dialogs.Settings;

/// <summary>What a player tells the support.</summary>
public sealed class BuildVersionView() : Label(Texts.Caption, $"V.{Host.Current.Device.AppVersion}-{BuildVersion.GetBuildVersion()}");
