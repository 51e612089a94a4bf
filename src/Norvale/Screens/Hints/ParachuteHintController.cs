/*
 * Drops letters onto the crossword at the start of a level. ShowHint checks that the hint may run
 * and starts a routine that waits for dialogs, tutorials and counter panels to go. SpawnParachutes
 * then settles the number, picks and orders the cells, and starts one sequence in which each
 * parachute lands on its cell. When the sequence ends, Final cleans up and the counter leaves. The
 * callback is called only if parachutes really start; every earlier exit is silent.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Pools;
using Norvale.Tutorials;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;

namespace Norvale.Screens;

/// <summary>
/// A hint without a button: on a fresh level, parachutes bring letters. Their number depends on the words and on what the player has.
/// </summary>
public sealed class ParachuteHintController(GameScreenController gameController) : BaseHintController(gameController)
{
    private const float SpawnOffsetY = 1.1f, MinSpawnDuration = 2, MaxSpawnDuration = 3, FlySoundDelay = 0.5f;
    private const float SpeedUpTimeScale = 3, HideDelay = 0.2f, HideDelayAfterSpeedUp = 2, ZeroValueTime = 3;

    /// <summary>While they come, no word can be traced, and the wheel looks like it.</summary>
    private const float LockedWheelAlpha = 0.55f, WheelFadeTime = 0.25f;

    /// <summary>A counter that is still out then has been forgotten by its flight.</summary>
    private const float LongestPanel = 6;

    /// <summary>The last burst has faded long before.</summary>
    private const float EffectReleaseDelay = 2;

    /// <summary>Cells of one column differ by less.</summary>
    private const float SameColumn = 0.01f;

    /// <summary>
    /// Looked up once when the controller is made; without an anchor the letters still come, just
    /// without a counter.
    /// </summary>
    private readonly CollectItemVfxAnchor? _counterView = CollectItemsVfxManager.Instance.FindVfxAnchor(PlayerItem.Parachute);
    /// <summary>
    /// Set only while parachutes are in the air; Final clears it.
    /// </summary>
    private Sequence? _sequence;
    /// <summary>
    /// The number on the counter, taken before the flight and lowered by one at each landing. With
    /// 5 held and 3 coming it goes 4, 3, 2.
    /// </summary>
    private int _cashedParachuteCount;

    /// <summary>The empty counter was shown, and nothing has come down since.</summary>
    public static bool ZeroValueShowed
    {
        get => DataServices.Local.GetBool(LocalPrefsKeys.ParachuteZeroValueShowed, false);
        private set => DataServices.Local.SetBool(LocalPrefsKeys.ParachuteZeroValueShowed, value);
    }

    private static HintsData Hints => PlayerInventory.Instance.CloudPlayerData.Hints;

    /// <summary>
    /// True while a full-screen tutorial is up or another one is waiting for its turn.
    /// </summary>
    private static bool IsTutorialDue =>
        TutorialsController.Instance is { FullScreenTutorialIsActive: true } or { FirstAvailableTutorial: not TutorialType.None };

    public override void ShowHint(HintUseResult? onComplete)
    {
        if (Crossword.LevelInfoState != AnalyticsController.LevelInfoState.Start || !Hints.IsHintUnlocked(PlayerItem.Parachute))
        {
            return;
        }
        // The count must exist before SpawnParachutes reads it.
        if (!Hints.IsHintCountValueInitialized(PlayerItem.Parachute))
        {
            Hints.InitHintCountValue(PlayerItem.Parachute);
        }
        GameController.Run(TrySpawnParachutes(onComplete));
    }

    /// <summary>Puts parachutes that follow each other into different columns whenever possible. The fullest column begins.</summary>
    public static void SortParachutes(List<CrosswordCharacterController> cells)
    {
        // Needs at least one cell: an empty list has no fullest column and throws here.
        CrosswordCharacterController first = cells.GroupBy(Column).MaxBy(static column => column.Count())!.First();
        Swap(0, cells.IndexOf(first));
        for (int i = 1; i < cells.Count; i++)
        {
            // Columns A A A B C become A B A C A: the second A trades places with B, then the
            // fourth place, again an A after an A, trades with C.
            if (MathF.Abs(Column(cells[i]) - Column(cells[i - 1])) < SameColumn)
            {
                // Searches only the cells not yet placed. If all of them lie in this column, the
                // cell is swapped with itself and the neighbours stay equal.
                int other = cells.FindIndex(i, cell => MathF.Abs(Column(cell) - Column(cells[i])) > SameColumn);
                Swap(i, other < 0 ? i : other);
            }
        }

        static float Column(CrosswordCharacterController cell) => cell.WorldPosition.X;

        void Swap(int a, int b) => (cells[a], cells[b]) = (cells[b], cells[a]);
    }

    /// <summary>Waits for a quiet screen.</summary>
    private IEnumerable<Task?> TrySpawnParachutes(HintUseResult? onComplete)
    {
        // Remembered because the wait can outlast the level; if another one is on by then, nothing
        // may drop into it.
        LevelInfo level = GameController.LevelInfo;
        yield return Wait.Until(static () => !DialogsManager.Instance.HasActiveDialog() && !IsTutorialDue);
        if (GameController.LevelInfo != level)
        {
            yield break;
        }
        ScreensRouter router = ScreensRouter.Instance;
        Task panelsLeave = Wait.Until(() => !router.PlayerItemPanelsSorter.IsHaveActivePanels);
        // Skips the dimming altogether when no panel is out, so the wheel does not flicker.
        if (!panelsLeave.IsCompleted)
        {
            yield return DimWheelWhile(router.LockWhile(panelsLeave, LongestPanel));
        }
        SpawnParachutes(onComplete);
    }

    private async Task DimWheelWhile(Task isLocked)
    {
        GameController.AlphabetController.FadeTo(LockedWheelAlpha, WheelFadeTime);
        await isLocked;
        GameController.AlphabetController.FadeTo(1, WheelFadeTime);
    }

    private int CalculateAmountParachute()
    {
        int words = Crossword.GetUnguessedWordsCount();
        // Both ends of a row count: one from 5 to 8 words covers 5 as well as 8. A number that no
        // row covers brings no parachutes.
        return GameSettings.Instance.ParachuteSettings.Balance.Find(row => row.MinAmountWord <= words && words <= row.MaxAmountWord)?.AmountParachute ?? 0;
    }

    private void SpawnParachutes(HintUseResult? onComplete)
    {
        int amount = CalculateAmountParachute();
        _cashedParachuteCount = Hints.HintCount(PlayerItem.Parachute);
        if (_cashedParachuteCount <= 0 || amount <= 0)
        {
            // The empty counter shows once and then stays away until parachutes can come again,
            // unless the settings want it on every level.
            if (!ZeroValueShowed || GameSettings.Instance.ParachuteSettings.ShowAnchorOnEveryLevel)
            {
                GameController.Run(ShowAndHideCounterView());
                ZeroValueShowed = true;
            }
            return;
        }
        ZeroValueShowed = false;
        // Never asks for more than the player holds; the picker may still return fewer, so the
        // callback reports cells.Count and not the amount.
        List<CrosswordCharacterController> cells =
            Crossword.Picker.GetRandomAvailableCharactersFromDifferentColumns(Math.Min(amount, _cashedParachuteCount));
        if (cells.Count == 0)
        {
            return;
        }
        _counterView?.OnItemCollected();
        _counterView?.OnItemStartAnimation(onlyAnimation: true);
        SortParachutes(cells);
        List<WordInfo> hintedWords = CreateParachutesAnimation(cells);
        // Needs the sequence that was just created. It is not awaited, so the callback below runs
        // while the parachutes are still in the air.
        DimWheelWhile(ScreensRouter.Instance.LockWhile(_sequence!.Done)).Forget();
        GameController.OnSpeedUpAnimation += SpeedUpAnimation;
        AudioController.Instance.PlayAudioActionWithDelay(AudioActionType.ParachuteFly, FlySoundDelay);
        onComplete?.Invoke(true, cells.Count, hintedWords);
    }

    /// <summary>All leave together, and the first one lands last.</summary>
    private List<WordInfo> CreateParachutesAnimation(List<CrosswordCharacterController> cells)
    {
        HashSet<WordInfo> hintedWords = [];
        // Four cells give a delay of 0.25 and flight values of 2.75, 2.5, 2.25 and 2; a single
        // cell gives 1 and 2. The last cell in the list gets the minimum, and cells must not be
        // empty.
        float delay = (MaxSpawnDuration - MinSpawnDuration) / cells.Count, leftTime = MaxSpawnDuration;
        MinMaxData height = Crossword.MinMaxWordCornersY();
        _sequence = new Sequence();
        foreach (CrosswordCharacterController cell in cells)
        {
            // Collected before AddHint, so a word that this very letter completes is still
            // included; the set keeps a word with two opened cells from appearing twice.
            hintedWords.UnionWith(Crossword.GetWordsInfoByCharacterController(cell, onlyUnguessed: true));
            // The letter counts as hinted from the start of the flight; the landing only plays its
            // animation.
            Crossword.AddHint(cell, silence: false, fromFoundedWord: false);
            // Without automatic release the effect has to be handed back, which OnParachuteArrived
            // does after a delay.
            var effect = (GameHintParachuteVfx)VfxPool.Instance.GetPoolItem(VfxType.GameHintParachute, null, autoRelease: false)!;
            effect.ScaleView(cell.ScaleMultiplier);
            // A function instead of a fixed point, so the target is read from the cell whenever
            // the effect asks.
            effect.FindEnd = () => cell.WorldCenter;
            leftTime -= delay;
            _sequence.At(delay, effect.Show(leftTime, 0, SpawnOffsetY, cell.WorldCenter, height).Then(() => OnParachuteArrived(cell, effect)));
        }
        _sequence.WhenEnded(Final);
        return [.. hintedWords];
    }

    private void OnParachuteArrived(CrosswordCharacterController cell, GameHintParachuteVfx effect)
    {
        Crossword.OnCellHintedAnimation(cell, fromHint: true, simply: false);
        cell.PlayShowHintAnimation(0, animated: true);
        _counterView?.OnItemCollected(--_cashedParachuteCount);
        Tween.DelayedCall(EffectReleaseDelay, () => VfxPool.Instance.ReleasePoolItem(effect));
    }

    /// <summary>For players in a hurry. The very first parachutes always show in full.</summary>
    private void SpeedUpAnimation()
    {
        // Only the first press counts, even when the tutorial keeps it from having an effect.
        GameController.OnSpeedUpAnimation -= SpeedUpAnimation;
        if (!TutorialSetting.IsActive(TutorialType.Parachute))
        {
            _sequence!.Speed = SpeedUpTimeScale;
        }
    }

    private void Final()
    {
        // Read before the sequence is dropped, since it decides how long the counter stays: after
        // a hurried flight it gets more time to be read.
        bool wasFast = _sequence!.Speed > 1;
        if (TutorialSetting.IsActive(TutorialType.Parachute))
        {
            // Raised before HideCounterView starts, whose wait then covers this tutorial too.
            TutorialsController.Instance.SetEvent(TutorialType.Parachute);
        }
        _sequence = null;
        // Needed when the player never pressed; after a press the handler is already gone and this
        // does nothing.
        GameController.OnSpeedUpAnimation -= SpeedUpAnimation;
        GameController.Run(HideCounterView(wasFast ? HideDelayAfterSpeedUp : HideDelay));
    }

    /// <summary>Not while a tutorial talks about it.</summary>
    private IEnumerable<Task?> HideCounterView(float delay)
    {
        yield return Wait.Until(static () => !IsTutorialDue);
        yield return Wait.Seconds(delay);
        HidePanel();
    }

    private IEnumerable<Task?> ShowAndHideCounterView()
    {
        // Waits for the panel to come in before its time starts; without an anchor this yields
        // null.
        yield return _counterView?.OnItemStartAnimation(onlyAnimation: true)?.Done;
        yield return Wait.Seconds(ZeroValueTime);
        HidePanel();
    }

    private void HidePanel()
    {
        // No counter, no sound either.
        if (_counterView is not null)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.PlayerItemsPanelOut);
            _counterView.OnItemEndAnimation(onlyAnimation: true);
        }
    }
}
