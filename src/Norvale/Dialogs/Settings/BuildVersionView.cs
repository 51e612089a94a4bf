using Kiln;
using Norvale.Looks;
using Quenmark.BuildInfo;

namespace Norvale.Dialogs;

/// <summary>The version, for players to give to the support.</summary>
public sealed class BuildVersionView() : Label(Texts.Caption, $"V.{Host.Current.Device.AppVersion}-{BuildVersion.GetBuildVersion()}");
