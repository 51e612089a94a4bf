using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>Words that are right but not in the crossword: collecting some of them is a task with a reward.</summary>
[RemoteConfigSetting("nv_bonus_words_settings", LocalePath = "GamePlay")]
public sealed class BonusWordsSettings : BaseRemoteConfigSettingsGeneric<BonusWordsSettings>
{
    /// <summary>The number of the first level that counts them.</summary>
    [Required, Range(1, int.MaxValue)] public int BonusWordsStart;

    [Required, Range(1, int.MaxValue)] public int MinimumWordLengthToAcceptBonusWord;

    /// <summary>How many words the first task asks for.</summary>
    [Required, Range(1, int.MaxValue)] public int MinimumWordsAmountTargetToGetReward;

    [Required, Range(1, int.MaxValue)] public int MaximumWordsAmountTargetToGetReward;

    /// <summary>How many tasks are done before the next ones ask for more words.</summary>
    [Required, Range(1, int.MaxValue)] public int CollectedRewardsAmountToIncreaseWordsAmountTarget;

    [Required, Range(1, int.MaxValue)] public int WordsAmountTargetIncreaseValue;

    [Required, Range(0, int.MaxValue)] public int AmountMilesPerBonusWord;

    [Required, Range(0, int.MaxValue)] public int AmountCoinsPerBonusWord;

    [Required, Range(0, int.MaxValue)] public TimeSpan AutoOpenBonusWordDialogCooldownTime;

    protected override bool IsConfigValidInternal(BonusWordsSettings config, List<string> errors)
    {
        if (config.MinimumWordsAmountTargetToGetReward < 1)
        {
            errors.Add($"{nameof(MinimumWordsAmountTargetToGetReward)}: a task needs at least one word.");
        }
        return errors.Count == 0;
    }
}
