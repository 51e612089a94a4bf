/*
 * Decides from the configuration whether a mechanic belongs on the open level, and whether that
 * level is its tutorial. OnCrosswordSetup settles the tutorial question first, then restores the
 * mechanic or creates it and marks the level. OnShown relies on the flag found there to raise the
 * tutorial event and the hint. Derived classes supply the placing and restoring, and may fill in
 * the empty TryShowTutorialHint.
 */
using Norvale.RemoteConfig;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>A mechanic that comes on the levels that the configuration names. The first of them explains it.</summary>
public abstract class BaseConfiguredCrosswordMechanics(CrosswordController crosswordController) : BaseCrosswordMechanics(crosswordController)
{
    private bool _isTutorialLevel;

    public virtual TutorialType TutorialType => TutorialType.None;

    public LevelMechanicsInfo? LevelMechanicsInfo => GameSettings.Instance.LevelMechanicsSettings.GetMechanicsSettings(CrosswordMechanics);

    /// <summary>
    /// A mechanic without settings is not available, and a barred level stays barred even if it is
    /// also listed or the mechanic was already placed there.
    /// </summary>
    public override bool IsAvailable => LevelMechanicsInfo is { } info && !InBlackList(info) && (InForceList(info) || IsMechanicsLevel(info));

    /// <summary>The configuration counts levels from 1.</summary>
    private int CurrentLevel => CrosswordController.LevelInfo.LevelId + 1;

    /// <summary>Places it on a level that never had it.</summary>
    public abstract void CreateMechanic();

    /// <summary>Puts it back where it was.</summary>
    public abstract void RestoreMechanic();

    public override void OnCrosswordSetup()
    {
        base.OnCrosswordSetup();
        // Must come before MechanicsOnLevelCreated: once the creation mark names this level, a
        // first meeting can no longer be told from a return, and no tutorial would start.
        FindTutorialLevel();
        if (this.IsMechanicsCreatedOnLevel)
        {
            RestoreMechanic();
        }
        else
        {
            CreateMechanic();
            this.MechanicsOnLevelCreated();
        }
    }

    public override void OnShown()
    {
        if (TutorialType != TutorialType.None && ExistsAtLevel)
        {
            TutorialsController.Instance.SetEvent(TutorialType);
        }
        IfIsTutorialLevelTryShowTutorialHint();
    }

    public virtual void OnTutorialActivation()
    {
        this.ActivateTutorialOnLevel(0);
        _isTutorialLevel = true;
        TryShowTutorialHint();
    }

    public virtual void IfIsTutorialLevelTryShowTutorialHint()
    {
        if (_isTutorialLevel)
        {
            TryShowTutorialHint();
        }
    }

    public virtual void TryShowTutorialHint()
    {
    }

    /// <summary>The level, counted from 1, that is or was the last to have it; -1 when there is none.</summary>
    public int GetNearestLevelId()
    {
        if (LevelMechanicsInfo is not { } info)
        {
            return -1;
        }
        if (IsMechanicsLevel(info) || InForceList(info))
        {
            return CurrentLevel;
        }
        // Finds the last periodic level. With a first level of 10, a period of 5 and current level
        // 23, 3 levels have passed since the period began, so this gives 20.
        int first = CurrentLevel >= info.MinUnlockedLevel && info.PeriodicityOfLevels > 0 ? CurrentLevel - LevelsSincePeriod(info) : 0;
        if (first == 0)
        {
            // Without a periodic level the search starts at the smallest listed one. Negative ids
            // are skipped because they bar levels.
            first = info.LevelIds.Where(static level => level > 0).DefaultIfEmpty(0).Min();
            if (first > CurrentLevel)
            {
                return -1;
            }
        }
        // A listed level after the periodic one wins: if 22 is listed in the example above, the
        // result is 22 and not 20. When nothing was found, 0 comes through and turns into -1.
        int listed = info.LevelIds.Where(level => level >= first && level <= CurrentLevel).DefaultIfEmpty(first).Max();
        return listed < 1 ? -1 : listed;
    }

    /// <summary>
    /// A negative id bars a level: -12 keeps the mechanic off level 12.
    /// </summary>
    private bool InBlackList(LevelMechanicsInfo info) => info.LevelIds.Contains(-CurrentLevel);

    private bool InForceList(LevelMechanicsInfo info) => info.LevelIds.Contains(CurrentLevel);

    /// <summary>
    /// A level that already has the mechanic keeps counting even if the period changes later. A
    /// period of 0 or less means every level from the first unlocked one, and is tested first so
    /// that the remainder is not taken by zero.
    /// </summary>
    private bool IsMechanicsLevel(LevelMechanicsInfo info) =>
        this.IsMechanicsCreatedOnLevel
        || (CurrentLevel >= info.MinUnlockedLevel && (info.PeriodicityOfLevels <= 0 || LevelsSincePeriod(info) == 0));

    private int LevelsSincePeriod(LevelMechanicsInfo info) => (CurrentLevel - info.MinUnlockedLevel) % info.PeriodicityOfLevels;

    /// <summary>
    /// A stored tutorial level, Passed included, decides alone. With no tutorial and no creation
    /// stored, this level becomes the tutorial; if the mechanic was created on a lower level, the
    /// player is taken to know it and Passed is stored.
    /// </summary>
    private void FindTutorialLevel()
    {
        int level = CrosswordController.LevelInfo.LevelId;
        if (this.TutorialLevel != MechanicsHelper.NeverCreated)
        {
            _isTutorialLevel = this.IsTutorialLevel;
        }
        else if (this.MechanicsCreationLevel == MechanicsHelper.NeverCreated)
        {
            this.ActivateTutorialOnLevel(0);
            _isTutorialLevel = true;
        }
        else if (this.MechanicsCreationLevel < level)
        {
            this.ActivateTutorialOnLevel(MechanicsHelper.Passed);
        }
    }
}
