using Kiln;
using Norvale.Dialogs;
using Norvale.Screens;

namespace Norvale.Scenes;

/// <summary>Tells the player when progress cannot be saved: a full disk, a folder that nobody may write into.</summary>
public sealed class SavingProblemNotice : Node
{
    private const float Seconds = 6;

    private string _toldProblem = "";

    protected override void OnFrame(float seconds)
    {
        string problem = Host.Current.Preferences.Problem;
        if (problem != _toldProblem && !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady)
        {
            _toldProblem = problem;
            if (problem.Length > 0)
            {
                DialogsManager.Instance.ShowNotification(problem, Seconds);
            }
        }
    }
}
