/*
 * Builds the board of a level from pooled cells, ties each cell to the words through it and fits
 * the cells to the space. SetLevelInfo comes first, then Setup, whose steps each need the ones
 * before: words need placed cells, the lists need letters, restoring needs the word map, and the
 * mechanics look at restored hints. Layout is separate: LayoutWords is called from outside or by
 * OnFrame when the board changes size. _cellsWordInfoMap and _alreadyFoundWords are the state that
 * finding, hinting and restoring share.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Services.Analytics;
using Norvale.Services.Pools;
using Norvale.Tutorials;
using QuenMark.Utils.KilnData;

namespace Norvale.Screens;

/// <summary>
/// The crossword of the open level: which cell belongs to which words, what is open, and what that leads to. It alone
/// writes how far the player is with the level.
/// </summary>
public sealed partial class CrosswordController : Grid, IPlayedCrossword, IEventClick
{
    private readonly CellGradientMapper _cellGradientMapper = new();
    /// <summary>
    /// A cell where two words cross has two entries. A cell without a word has no key, so looking
    /// it up by index throws.
    /// </summary>
    private readonly Dictionary<CrosswordCharacterController, List<CharacterPosition>> _cellsWordInfoMap = [];
    /// <summary>
    /// LevelMemory holds this same list, so it is cleared and refilled but not replaced.
    /// </summary>
    private readonly List<string> _alreadyFoundWords = [];

    private readonly LevelMemory _memory;
    /// <summary>
    /// The board size of the last layout, which OnFrame compares with the present one.
    /// </summary>
    private Vector2 _laidOutFor;

    public CrosswordController()
    {
        (Spacing, _memory) = (6, new LevelMemory(this, _alreadyFoundWords));
        Traits.Add(RewardCellTutorial);
    }

    public event Action<CrosswordCharacterController>? OnCellClick;

    public event Action? EventClick;

    public event Action? OnCrosswordWordGuessed;

    public event Action? OnBonusWordGuessed;

    /// <summary>The last letter of a found word has landed.</summary>
    public event Action? WordDelivered;

    /// <summary>
    /// Null until SetLevelInfo has run, which LayoutWords allows for and Setup does not.
    /// </summary>
    public LevelInfo LevelInfo { get; private set; } = null!;

    public GameScreenController GameScreenController { get; private set; } = null!;

    /// <summary>Starts over with each level, so that the same level has its surprises in the same cells.</summary>
    public CellPicker Picker { get; private set; } = null!;

    /// <summary>By row and column.</summary>
    public CrosswordCharacterController[,] Cells { get; private set; } = new CrosswordCharacterController[0, 0];

    /// <summary>The cells with a letter, row by row.</summary>
    public List<CrosswordCharacterController> CharacterCellsList { get; } = [];

    /// <summary>The same, a list for each column.</summary>
    public List<List<CrosswordCharacterController>> CharacterCellsColumnsList { get; } = [];

    /// <summary>In the order in which they were found, bonus words too.</summary>
    public IReadOnlyList<string> AlreadyFoundWords => _alreadyFoundWords;

    /// <summary>The side of a cell in a crossword that leaves room.</summary>
    public float MostCellSize { get; set; }

    public AnalyticsController.LevelInfoState LevelInfoState { get; private set; }

    public bool LevelHasSeparatedWord { get; private set; }

    private static PlayerInventory Inventory => PlayerInventory.Instance;

    private static string Locale => Inventory.LocalPlayerData.Settings.OriginalLocaleName;

    /// <summary>Comes before <see cref="Setup"/>.</summary>
    public void SetLevelInfo(LevelInfo levelInfo) => LevelInfo = levelInfo;

    public void Setup(
        GameScreenController gameScreenController,
        IReadOnlyList<BaseCrosswordMechanics> crosswordsMechanics,
        IReadOnlyList<BaseConfiguredCrosswordMechanics> configuredCrosswordsMechanics)
    {
        Picker = new CellPicker(this);
        GameScreenController = gameScreenController;
        _alreadyFoundWords.Clear();
        // Before PlaceCells, which hands the mapper's OpenCell to each cell.
        _cellGradientMapper.SetupGradientTextureForCells();
        // Must come before PlaceCells, which replaces Cells and with it the way to reach the old
        // cells.
        ReturnCells();
        PlaceCells();
        PlaceWords();
        ListCells();
        // Before the mechanics, because the choice of a configured one depends on whether words
        // already have hints.
        LevelInfoState = RestoreCrosswordState();
        SetupMechanics(crosswordsMechanics, configuredCrosswordsMechanics);
        // Saves again with the mechanics in place, as one of them may keep the state in its own
        // way.
        SaveCrosswordsState();
        // Counts words that are still to be found, so it needs the restored state.
        LevelHasSeparatedWord = GetAllSeparateWords().Any();
        AnalyticsController.Instance.TrackLevelOpen(this, LevelInfoState);
    }

    public void SaveCrosswordsState()
    {
        if (!_mechanics.Exists(mechanic => mechanic.SaveCrosswordState(LevelInfo, AlreadyFoundWords)))
        {
            _memory.Save();
        }
    }

    public AnalyticsController.LevelInfoState RestoreCrosswordState()
    {
        AnalyticsController.LevelInfoState state = _memory.Restore();
        AnalyticsController.Instance.TrackLevelState(LevelInfo, state);
        return state;
    }

    /// <summary>Makes the cells as large as they fit into a board of this size.</summary>
    public void LayoutWords(Vector2 size)
    {
        // Noted even when there is no level yet, so OnFrame will not repeat the call at the same
        // size. Setup does not lay out either, so a new level on an unchanged board needs its own
        // call.
        _laidOutFor = size;
        if (LevelInfo is null)
        {
            return;
        }
        // Size.x counts rows and Size.y columns, so they swap places to match width and height. At
        // least one of each avoids a division by zero.
        Vector2 count = Vector2.Max(new Vector2(LevelInfo.Size.y, LevelInfo.Size.x), Vector2.One);
        // Takes off the padding and the gaps between cells, then shares out the rest. A width of
        // 630 after padding, with six columns and a spacing of 6, leaves 600, or 100 for each
        // cell.
        Vector2 free = (size - Padding.Size - new Vector2(Spacing) * (count - Vector2.One)) / count;
        // The tighter direction decides, so that cells stay square and the whole crossword fits.
        // With 100 across, 80 down and a limit of 90 the edge is 80.
        float edge = MathF.Min(MathF.Min(free.X, free.Y), MostCellSize);
        CellSize = new Vector2(edge);
        TextStyle letters = Texts.Cell(edge, Theme.White);
        CharacterCellsList.ForEach(cell => cell.CharacterStyle = letters);
    }

    /// <summary>The board may have got another shape.</summary>
    protected override void OnFrame(float seconds)
    {
        if (_laidOutFor != Size)
        {
            LayoutWords(Size);
        }
    }

    private void ReturnCells()
    {
        // Before the first level the array is 0 by 0, so nothing is returned.
        foreach (CrosswordCharacterController cell in Cells)
        {
            GameCharactersPool.Instance.ReleasePoolItem(cell);
        }
    }

    private void PlaceCells()
    {
        IntVector2 size = LevelInfo.Size;
        int[,] map = LevelInfo.GetMap(size);
        Cells = new CrosswordCharacterController[size.x, size.y];
        // Matches the row length of the loop below, which adds cells row by row. An empty level
        // still gets one column.
        Columns = Math.Max(1, size.y);
        for (int row = 0; row < size.x; row++)
        {
            for (int column = 0; column < size.y; column++)
            {
                // Only a 1 in the map stands for a letter cell. Other values get the empty kind,
                // which keeps the grid's places filled.
                GameCharacter kind = map[row, column] == 1 ? GameCharacter.Crossword : GameCharacter.CrosswordEmpty;
                var cell = (CrosswordCharacterController)GameCharactersPool.Instance.GetPoolItem(kind, this)!;
                cell.OpenCell = _cellGradientMapper.OpenCell;
                Cells[row, column] = cell;
            }
        }
    }

    private void PlaceWords()
    {
        _cellsWordInfoMap.Clear();
        foreach (WordInfo word in LevelInfo.Words)
        {
            for (int i = 0; i < word.Word.Length; i++)
            {
                CrosswordCharacterController cell = CellOf(word, i);
                // The first word through a cell sets it up with its letter. Later words only add
                // their position, so crossing words have to agree on that letter.
                if (!_cellsWordInfoMap.TryGetValue(cell, out List<CharacterPosition>? words))
                {
                    _cellsWordInfoMap[cell] = words = [];
                    cell.Setup(word.Word[i].ToString());
                }
                words.Add(new CharacterPosition(word, i));
            }
        }
    }

    private void ListCells()
    {
        CharacterCellsList.Clear();
        CharacterCellsColumnsList.Clear();
        for (int column = 0; column < Cells.GetLength(1); column++)
        {
            // Columns without letters get a list too, so that an index here is the same as the
            // column on the board.
            CharacterCellsColumnsList.Add([]);
        }
        for (int row = 0; row < Cells.GetLength(0); row++)
        {
            for (int column = 0; column < Cells.GetLength(1); column++)
            {
                CrosswordCharacterController cell = Cells[row, column];
                // Relies on PlaceWords having given the cells their letters.
                if (cell.Character.Length > 0)
                {
                    CharacterCellsList.Add(cell);
                    CharacterCellsColumnsList[column].Add(cell);
                    // Added anew for each level. The cell's ReleasePoolItem sets Click to null,
                    // which keeps a reused cell from reporting one click twice.
                    cell.Click += OnCellClicked;
                }
            }
        }
    }

    private void OnCellClicked(CrosswordCharacterController cell)
    {
        // Listeners that need the cell hear first, then those that only need to know of a click.
        OnCellClick?.Invoke(cell);
        EventClick?.Invoke();
    }

    /// <summary>
    /// The index must lie within the word and the cells must be placed, as nothing is checked here.
    /// In the place, x is the row and y the column.
    /// </summary>
    internal CrosswordCharacterController CellOf(WordInfo word, int index)
    {
        IntVector2 place = word.CharacterPosition(index);
        return Cells[place.x, place.y];
    }

    /// <summary>A letter of a word, as it lies on a cell.</summary>
    public readonly record struct CharacterPosition(WordInfo WordInfo, int CharacterIndex);
}
