using Norvale.Data;
using Norvale.Services;
using Quenmark.DataServices;

namespace Norvale.GameLogicModules;

/// <summary>What is remembered of the bonus words.</summary>
public sealed class BonusWordsLogicModuleData
{
    private static IDataService Storage => DataServices.Local;

    public BonusWordsTaskData? CurrentTask
    {
        get => field ??= Storage.GetObject<BonusWordsTaskData>(LocalPrefsKeys.BonusWordsCurrentTask);
        set => Storage.SetObject(LocalPrefsKeys.BonusWordsCurrentTask, field = value);
    }

    public BonusWordsTasksCompletionProgressData? TasksCompletionProgress
    {
        get => field ??= Storage.GetObject<BonusWordsTasksCompletionProgressData>(LocalPrefsKeys.BonusWordsTasksCompletionProgress);
        set => Storage.SetObject(LocalPrefsKeys.BonusWordsTasksCompletionProgress, field = value);
    }

    /// <summary>When the dialog last opened by itself, in UTC.</summary>
    public DateTime DialogAutoOpenLastDate
    {
        get => Storage.GetDateTime(LocalPrefsKeys.BonusWordsDialogAutoOpenLastDate, DateTime.MinValue);
        set => Storage.SetDateTime(LocalPrefsKeys.BonusWordsDialogAutoOpenLastDate, value);
    }
}
