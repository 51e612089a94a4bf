using Kiln;
using Norvale.Dialogs;
using Norvale.Screens;
using Norvale.Tutorials;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Runs its scene, and answers the back key in it.</summary>
public abstract class BaseSceneController : Node, ISystem
{
    public abstract Task Setup();

    protected override void OnEnabled() => Host.Current.Keyboard.BackPressed += OnBackPressed;

    protected override void OnDisabled() => Host.Current.Keyboard.BackPressed -= OnBackPressed;

    /// <summary>An open dialog takes the key, also when it cannot be closed; then the screen has its turn.</summary>
    protected virtual void OnBackPressed()
    {
        if (Host.Current.Stage.Find<OverlayCard>() is not null)
        {
            return; // the key is its own
        }
        bool isTaken = !DialogsManager.IsNull && DialogsManager.Instance.CloseLastActiveDialog();
        bool isScreenReady = !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady;
        bool isExplaining = !TutorialsController.IsNull && TutorialsController.Instance.HasActiveFullScreenTutorial();
        if (!isTaken && isScreenReady && !isExplaining)
        {
            OnCloseScene();
        }
    }

    protected abstract void OnCloseScene();
}
