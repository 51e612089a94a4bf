using Kiln;
using Norvale.Dialogs;

namespace Norvale.Tests;

/// <summary>Presses every button that he has not tried yet, and plays on where there is none.</summary>
internal sealed class CuriousPlayer(HeadlessHost host)
{
    private readonly HashSet<object> _tried = [];

    /// <param name="steps">So often he presses something.</param>
    /// <param name="look">Called each time, when the screen has come to rest.</param>
    public void Explore(int steps, Action look)
    {
        SensiblePlayer sensible = new(host);
        for (int i = 0; i < steps; i++)
        {
            host.StepFor(1.5f);
            look();
            if (FindNews() is { } button)
            {
                _tried.Add(NameOf(button));
                host.Tap(button);
            }
            else
            {
                sensible.GoOn();
            }
        }
    }

    private Button? FindNews() => StartedGame.Dialogs.GetCurrentActiveDialog() is ExitDialogController or LanguageDialogController
        ? null
        : host.Stage.FindAll<Button>().Find(button => button.IsLive && !_tried.Contains(NameOf(button)) && host.Stage.HitTest(button.WorldCenter) == button);

    /// <summary>Cards may be made anew each time, and one letter is like the other.</summary>
    private static object NameOf(Button button)
    {
        string caption = string.Concat((button.FindAll<Label>().FirstOrDefault()?.Text ?? "").Where(char.IsLetter));
        return caption.Length == 0 ? button : (StartedGame.Dialogs.GetCurrentActiveDialog()?.GetType(), button.GetType(), caption.Any(char.IsLower) ? caption : "");
    }
}
