/*
 * Fills a two-step tutorial for an event about catching elements: the first step shows an icon
 * cell between two letters, the second a row of such cells in up to three plate colors.
 */
using Kiln;
using Norvale.Looks;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Dialogs;

public sealed class SimpleEventCatchElementsTutorialDialogController() : SimpleEventsTutorialDialogControllerBase(stepsCount: 2)
{
    private const int ShownColors = 3;

    public override object GetKey() => DialogType.SimpleEventsCatchElementsTutorialDialog;

    protected override void FillSteps()
    {
        var task = (SimpleEventsCatchElementsEventTaskComponent)Data.EventInfo.GetEventTaskComponent();
        Art? element = task.ElementCrosswordIcon.Value;
        Steps[0].Description.Text = task.TutorialTaskFirstDescription.GetCurrentLanguageText(canReturnDefault: false);
        Steps[1].Description.Text = task.TutorialTaskSecondDescription.GetCurrentLanguageText(canReturnDefault: false);
        // From the last attempt up, each color once.
        Art[] plates = [.. task.AttemptCatchColors
            .OrderBy(static pair => pair.Key)
            .Select(static pair => pair.Value.ToColor())
            .Distinct()
            .Take(ShownColors)
            .Select(Plates.EventCell)
            .Reverse()];
        // Letters that look the same in every alphabet of the game.
        Steps[0].Show(SimpleEventsTutorialStep.LetterCell("K"), SimpleEventsTutorialStep.IconCell(plates[0], element), SimpleEventsTutorialStep.LetterCell("T"));
        // The colors are taken in key order and then reversed: keys 1 to 4 with colors A, A, B, C
        // give the plates C, B, A, so the first step above shows C.
        Steps[1].Show([.. plates.Select(plate => SimpleEventsTutorialStep.IconCell(plate, element))]);
    }
}
