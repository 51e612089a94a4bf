using Kiln;
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <summary>Makes a button the way into the developers' panel. For everybody else it does nothing.</summary>
public sealed class CheatPanelOpenComponent : Trait
{
    public static void OpenCheatPanel()
    {
        if (GameSettings.Instance.SystemSettings.IsTestDevice)
        {
            DialogsManager.Instance.ShowCheatPanelDialog();
        }
    }

    protected override void OnCreated() => ((Button)Node).Clicked += OpenCheatPanel;
}
