using Norvale.Dialogs;

namespace Norvale.Screens;

/// <summary>Word by word. The dialog does all of it.</summary>
public sealed class HardLevelTutorialProcessor(GameScreenController gameScreenController) : BaseLevelTutorialProcessor(gameScreenController)
{
    private HardLevelTutorialDialogController? _dialog;

    public override void Activate() => _dialog = DialogsManager.Instance.ShowHardLevelTutorialDialog(GameScreenController);

    /// <summary>When crossing words completed the last one, nobody traced it, and the dialog still holds the wheel.</summary>
    public override void Release()
    {
        _dialog?.GiveWheelBack();
        _dialog = null;
    }
}
