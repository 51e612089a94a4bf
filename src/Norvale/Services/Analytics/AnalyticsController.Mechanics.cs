/*
 * Builds the events about a crossword's special mechanics. The start event and the found event of
 * one mechanics share the name that InfoEvent makes, so only their parameters tell them apart.
 * TryAddLevelMechanics sends nothing itself: TrackSelectWord hands it the map of its own event to
 * fill.
 */
using Norvale.Data;
using Norvale.Screens;

namespace Norvale.Services.Analytics;

/// <summary>What makes a crossword special.</summary>
public sealed partial class AnalyticsController
{
    public void TrackStartConfiguredMechanics(BaseConfiguredCrosswordMechanics mechanics, string locale, int levelId) =>
        Aggregator.TrackEvent(InfoEvent(mechanics), new() { ["levels"] = levelId, ["language"] = locale });

    public void TrackConfiguredMechanicsOnFound(BaseConfiguredCrosswordMechanics mechanics, bool lastWordContainsMechanics)
    {
        IPlayedCrossword crossword = mechanics.CrosswordController;
        bool isHintUsed = DataServices.Local.GetBool(LocalPrefsKeys.SelectWordInfoAnalyticIsHintUsed(crossword.LevelInfo.Type));
        // With five words guessed and the mechanics in the last of them, words_before_finding is
        // 4; otherwise it is 5.
        Aggregator.TrackEvent(InfoEvent(mechanics), new()
        {
            ["use"] = isHintUsed ? "after_use_hint" : "without_use_hint",
            ["words_before_finding"] = crossword.GetGuessedWordsCount() - (lastWordContainsMechanics ? 1 : 0),
        });
    }

    private static string InfoEvent(BaseCrosswordMechanics mechanics) => $"{mechanics.CrosswordMechanics.ToSnakeName()}_info";

    private static void TryAddLevelMechanics(IReadOnlyList<BaseCrosswordMechanics> mechanics, Dictionary<string, object?> parameters)
    {
        List<string>? names = null;
        for (int i = 0; i < mechanics.Count; i++)
        {
            // Configured mechanics are listed even when ExistsAtLevel is false.
            if (mechanics[i].ExistsAtLevel || mechanics[i] is BaseConfiguredCrosswordMechanics)
            {
                (names ??= []).Add(mechanics[i].CrosswordMechanics.ToSnakeName());
            }
        }
        // Without a match the key is left out, rather than sent with an empty list.
        if (names is not null)
        {
            parameters["mechanics"] = names;
        }
    }
}
