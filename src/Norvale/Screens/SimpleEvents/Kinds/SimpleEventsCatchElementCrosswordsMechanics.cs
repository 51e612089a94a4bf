/*
 * Puts an event's element on one closed crossword cell and follows it until the player opens that
 * cell or runs out of attempts. CreateMechanic picks the cell and stores a fresh attempt count;
 * RestoreMechanic puts the element back on a saved cell and leaves the stored count alone. Opening
 * the cell leads through OnWordFound or TryCatchElement to CountCatch, which reports one step of
 * progress. Other words lead to HandleMiss, which lowers the count and at zero calls
 * ResetMechanics. Two fields carry the state between them: _elementToCatchCharacter says where the
 * element lies, _isCaught that it has been counted.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Services.Animation;
using Quenmark.DataServices;
using QuenMark.Utils;
using SkiaSharp;

namespace Norvale.Screens;

/// <summary>Something of an event lies on a closed cell. Opening the cell catches it; after too many other words, it is gone.</summary>
public sealed class SimpleEventsCatchElementCrosswordsMechanics(
    CrosswordController crosswordController, IDataService dataService, SimpleEventsLogicModule logicModule)
    : BaseConfiguredCrosswordMechanics(crosswordController)
{
    private const float AttentionDelay = 0.7f, AttentionIdleTime = 4;

    /// <summary>
    /// Taken once when the mechanics is built, so the label shown at the catch has its icon and
    /// points even if the event ends during the level.
    /// </summary>
    private readonly ActivatedSimpleEventData? _cachedActivatedEventData = logicModule.Info.ActivatedEvenData;
    private readonly SimpleEventsCatchElementsEventTaskComponent? _eventTaskComponent =
        logicModule.Info.ActivatedEvenData?.EventInfo.EventTaskComponents.GetComponent<SimpleEventsCatchElementsEventTaskComponent>();

    /// <summary>
    /// Null before an element is placed, after TryCatchElement has handled its cell, and after a
    /// reset.
    /// </summary>
    private CrosswordCharacterController? _elementToCatchCharacter;

    /// <summary>It counts for the event. The letters that open its cell may still be on their way.</summary>
    private bool _isCaught;

    public override CrosswordMechanics CrosswordMechanics => CrosswordMechanics.SimpleEventCatchElement;

    public override bool IsAvailable =>
        logicModule.Info.IsEventActive
        && CrosswordController.LevelInfo.Type == LevelInfo.LevelType.Default
        && _eventTaskComponent is not null
        && IsLevelCooldownPassed;

    /// <summary>
    /// Without a cell the comparison is with null and gives false, so callers may use the cell with
    /// "!" once this is true.
    /// </summary>
    public override bool ExistsAtLevel => _elementToCatchCharacter?.CrosswordMechanics == CrosswordMechanics.SimpleEventCatchElement;

    /// <summary>
    /// A negative creation level means no wait. Otherwise the level of creation itself passes, and
    /// then those at least AmountOfLevelsPerElementSpawn later: created on 20 with an amount of 3,
    /// levels 21 and 22 are refused and 23 passes. IsAvailable checks the component for null before
    /// it asks here.
    /// </summary>
    private bool IsLevelCooldownPassed =>
        this.MechanicsCreationLevel is var created
        && (created < 0
            || this.IsMechanicsCreatedOnLevel
            || CrosswordController.LevelInfo.LevelId >= created + _eventTaskComponent!.AmountOfLevelsPerElementSpawn);

    private SimpleEventsCatchElementCrosswordsMechanicsLevelData MechanicsLevelData
    {
        // Read from storage once and then kept in the field. With nothing stored both counts are
        // 0, so a first miss would end the element.
        get => field ??= dataService.GetObject<SimpleEventsCatchElementCrosswordsMechanicsLevelData>(
            LocalPrefsKeys.SimpleEventsCatchElementCrosswordMechanicsLevelData) ?? new();
        // Only assigning stores the data. Changing a count on the object that the getter returned
        // is not enough.
        set => dataService.SetObject(LocalPrefsKeys.SimpleEventsCatchElementCrosswordMechanicsLevelData, field = value);
    }

    public override void OnCrosswordSetup()
    {
        base.OnCrosswordSetup();
        logicModule.OnEventFinished += ResetMechanics;
    }

    public override void Unsubscribe()
    {
        base.Unsubscribe();
        logicModule.OnEventFinished -= ResetMechanics;
    }

    public override void CreateMechanic()
    {
        // If no cell is free, nothing is placed and the stored attempts stay as they were.
        if (CrosswordController.Picker.GetRandomAvailableCharacterWithoutMechanics() is { } cell)
        {
            InitElementToCatchCharacter(cell, withAnimation: true);
            int attempts = FindAttempts();
            MechanicsLevelData = new() { InitialAttemptsToCatchElement = attempts, CurrentAttemptsToCatchElement = attempts };
        }
    }

    public override void RestoreMechanic()
    {
        // An empty or missing list does not match, nor does a position beyond the cells or a cell
        // that is no longer hintable. In those cases the level goes on without an element.
        if (this.LoadMechanicsPositions() is [int position, ..]
            && position < CrosswordController.CharacterCellsList.Count
            && CrosswordController.CharacterCellsList[position] is { IsHintable: true } cell)
        {
            InitElementToCatchCharacter(cell, withAnimation: false);
        }
    }

    public override void OnCharacterHinted(CrosswordCharacterController cell, Tween hintAnimation) => TryCatchElement(cell, hintAnimation);

    public override void OnCharacterFound(CrosswordCharacterController cell, Tween foundAnimation) => TryCatchElement(cell, foundAnimation);

    public override void OnWordFound(WordInfo word, bool fromHint)
    {
        // A word through the cell counts at once, but the cell is kept, because its letters come
        // later through TryCatchElement, which shows the label. Any other word is a miss only if
        // the player found it without a hint and the element is still uncaught.
        if (_elementToCatchCharacter is { } cell && CrosswordController.GetWordCharacterControllers(word).Contains(cell))
        {
            CountCatch();
        }
        else if (ExistsAtLevel && !fromHint && !_isCaught && !this.IsTutorialLevel)
        {
            HandleMiss();
        }
    }

    public override bool SaveCrosswordState(LevelInfo levelInfo, IReadOnlyList<string> alreadyFoundWords)
    {
        // An empty list is saved once the element is caught or gone, so that RestoreMechanic does
        // not bring it back.
        this.SaveMechanicsPositions(ExistsAtLevel && !_isCaught ? [CrosswordController.CharacterCellsList.IndexOf(_elementToCatchCharacter!)] : []);
        return false;
    }

    /// <summary>Counts a wrong word as a miss, if it is as long as the shortest one of the level. The game is kinder than that.</summary>
    public void HandleWrongWordSelecting(string word)
    {
        // With a shortest word of 4 letters, a wrong word of 3 costs nothing and one of 4 or more
        // costs an attempt.
        if (ExistsAtLevel && !this.IsTutorialLevel && word.Length >= CrosswordController.LevelInfo.Words.Min(static other => other.Word.Length))
        {
            HandleMiss();
        }
    }

    public void HandleElementCatch(Tween opening)
    {
        // Passes on the held cell itself, so the comparison in TryCatchElement holds; without an
        // element the call does nothing.
        if (_elementToCatchCharacter is { } cell)
        {
            TryCatchElement(cell, opening);
        }
    }

    public void ResetView(CrosswordCharacterController cell, bool withAnimation) => cell.UpdateMechanics(CrosswordMechanics.None, withAnimation);

    /// <summary>The colors go by the attempts that are left; between two of them the lower one counts.</summary>
    private SKColor CalculateCurrentAuraColor(int attempts, out bool isLastAura)
    {
        // Sorted from high to low, so the first key not above the attempts is the nearest one
        // below or equal. With keys 5, 3 and 1, 4 attempts take the color of 3, and 1 attempt
        // takes that of 1, which is the last aura.
        KeyValuePair<int, string>[] colors = [.. _eventTaskComponent!.AttemptCatchColors.OrderByDescending(static pair => pair.Key)];
        int index = Array.FindIndex(colors, pair => pair.Key <= attempts);
        isLastAura = index < 0 || index == colors.Length - 1;
        return colors[Math.Max(index, 0)].Value.ToColor();
    }

    /// <summary>Long levels give more attempts.</summary>
    private int FindAttempts()
    {
        int words = CrosswordController.LevelInfo.Words.Count;
        // The order decides the fallback: when no row's range holds the word count, the row with
        // the highest MinWords is used. With rows for 1 to 5 and 6 to 10 words, 7 words take the
        // second row, and so do 12. There must be at least one row.
        List<SimpleEventsCatchElementsEventTaskElementLifecycleInfo> rows = [.. _eventTaskComponent!.ElementLifecycle.OrderBy(static row => row.LevelRestrictions.MinWords)];
        return (rows.Find(row => row.LevelRestrictions.MinWords <= words && words <= row.LevelRestrictions.MaxWords) ?? rows[^1]).AttemptsToCatchElement;
    }

    private void InitElementToCatchCharacter(CrosswordCharacterController cell, bool withAnimation)
    {
        _elementToCatchCharacter = cell;
        // A missing view or icon only skips the graphics; the cell still gets the mechanics below.
        if (GetView(cell) is { } view && _eventTaskComponent!.ElementCrosswordIcon.Value is { } icon)
        {
            view.UpdateCatchElementGraphics(icon, _eventTaskComponent.ElementCrosswordAura.Value);
        }
        cell.UpdateMechanics(CrosswordMechanics, withAnimation)?.AddToStreamParallel(AnimationStreamType.Game);
    }

    private SimpleEventsCatchElementCrosswordMechanicsView? GetView(CrosswordCharacterController cell) =>
        cell.GetMechanicsView(CrosswordMechanics) as SimpleEventsCatchElementCrosswordMechanicsView;

    private void TryCatchElement(CrosswordCharacterController cell, Tween opening)
    {
        if (cell != _elementToCatchCharacter)
        {
            return;
        }
        // Counting does nothing if OnWordFound has already counted this element. Clearing the
        // field afterwards makes a second call for the same cell return above, so the label is
        // attached only once.
        CountCatch();
        _elementToCatchCharacter = null;
        // The element stays visible until the opening starts. The handler uses the parameter, as
        // the field is already null by then.
        opening.Started += () =>
        {
            // The middle of the cell's lower edge: a center at height 10 and a cell 2 high give 9.
            Vector2 below = cell.WorldCenter - new Vector2(0, cell.WorldBounds.Size.Y / 2);
            SimpleEventsCounterLabel.Show(
                _cachedActivatedEventData!.EventInfo.ProgressElementIcon.Value,
                CrosswordController.GameScreenController,
                below,
                Vector2.UnitY,
                _eventTaskComponent!.AmountOfPointsPerElement,
                SimpleEventsCounterLabel.ScaleFor(cell));
            cell.UpdateMechanics(CrosswordMechanics.None, withAnimation: false);
        };
    }

    private void CountCatch()
    {
        // Both OnWordFound and TryCatchElement can arrive here for one element, and the flag lets
        // only the first report progress. Nothing in this class clears it again.
        if (!_isCaught)
        {
            _isCaught = true;
            logicModule.GetCrosswordsMechanicsProgressMediator.CallOnProgressStepsMadeEvent(CrosswordController.LevelInfo.Type, 1);
        }
    }

    private void HandleMiss()
    {
        // The count is lowered on the object and assigned back, since the setter is what stores
        // it. From 2 attempts a miss leaves 1 and plays the attention animation; the next leaves 0
        // and removes the element.
        SimpleEventsCatchElementCrosswordsMechanicsLevelData data = MechanicsLevelData;
        data.CurrentAttemptsToCatchElement--;
        MechanicsLevelData = data;
        if (data.CurrentAttemptsToCatchElement > 0)
        {
            SKColor color = CalculateCurrentAuraColor(data.CurrentAttemptsToCatchElement, out bool isLastAura);
            GetView(_elementToCatchCharacter!)?.PlayAttentionAnimation(color, AttentionDelay, AttentionIdleTime, isLastAura);
        }
        else
        {
            ResetMechanics();
        }
    }

    /// <summary>It is gone, also when the event ends before the level. Once caught, it waits for its letters.</summary>
    private void ResetMechanics()
    {
        // Keeping the cell here lets TryCatchElement still show the label when the letters arrive.
        if (_isCaught)
        {
            return;
        }
        _elementToCatchCharacter?.UpdateMechanics(CrosswordMechanics.None, withAnimation: true);
        _elementToCatchCharacter = null;
    }
}
