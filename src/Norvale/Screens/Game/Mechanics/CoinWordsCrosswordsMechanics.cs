/*
 * Puts coins on closed cells of coin words and pays them out when such a cell is hinted or found.
 * The map from cell index to amount is the state: setup loads it or starts it empty, and the
 * cells' MechanicsUpdate events keep it in step with the flags they carry. AddCoins takes an entry
 * out, pays it and hangs the visual part on the opening animation. SaveCrosswordState stores what
 * is left for the next opening.
 */
using Kiln;
using Norvale.Data;
using Norvale.Modules;

namespace Norvale.Screens;

/// <summary>The closed cells of some words carry a coin, for whoever opens them.</summary>
public sealed class CoinWordsCrosswordsMechanics(CrosswordController crosswordController) : BaseCrosswordMechanics(crosswordController)
{
    private const int BonusCoinsAmount = 1;

    /// <summary>By the cell's place in the board's list.</summary>
    private Dictionary<int, int> _coinsAmountMap = [];

    public override CrosswordMechanics CrosswordMechanics => CrosswordMechanics.CoinsWords;

    public override bool IsAvailable => CrosswordController.LevelInfo.Type == LevelInfo.LevelType.Default;

    public override bool ExistsAtLevel => CrosswordController.LevelInfo.Words.Exists(static word => word.IsCoinWord);

    private List<CrosswordCharacterController> Cells => CrosswordController.CharacterCellsList;

    public override void OnCrosswordSetup()
    {
        // Subscribes to the cells, which has to happen before ShowCoins, since new entries reach
        // the map through OnMechanicsUpdated.
        base.OnCrosswordSetup();
        if (this.IsMechanicsCreatedOnLevel)
        {
            _coinsAmountMap = this.LoadMechanicsData<Dictionary<int, int>>() ?? [];
            // Stored indexes may no longer fit the board: those out of range would throw below,
            // and cells that cannot be hinted have no coin to give. The keys are copied because
            // the loop removes from the map.
            foreach (int index in _coinsAmountMap.Keys.Where(index => index < 0 || index >= Cells.Count || !Cells[index].IsHintable).ToArray())
            {
                _coinsAmountMap.Remove(index);
            }
            ShowCoins(_coinsAmountMap.Keys.Select(index => Cells[index]));
            return;
        }
        _coinsAmountMap = [];
        // A cell where two coin words cross comes up twice, but TryAdd still leaves it with one
        // coin.
        ShowCoins(CrosswordController.LevelInfo.Words
            .Where(static word => word.IsCoinWord)
            .SelectMany(CrosswordController.GetWordCharacterControllers)
            .Where(static cell => cell.IsHintable));
        this.MechanicsOnLevelCreated();
    }

    public override void OnCharacterHinted(CrosswordCharacterController cell, Tween hintAnimation) => AddCoins(cell, hintAnimation);

    public override void OnCharacterFound(CrosswordCharacterController cell, Tween foundAnimation) => AddCoins(cell, foundAnimation);

    public override void OnMechanicsUpdated(CrosswordCharacterController cell)
    {
        int index = Cells.IndexOf(cell);
        if (cell.CrosswordMechanics.HasFlag(CrosswordMechanics.CoinsWords))
        {
            // Keeps an amount that is already there. If UpdateCoinsMechanics has stored 5, the
            // update that follows does not turn it into 1.
            _coinsAmountMap.TryAdd(index, BonusCoinsAmount);
        }
        else
        {
            _coinsAmountMap.Remove(index);
        }
    }

    public override bool SaveCrosswordState(LevelInfo levelInfo, IReadOnlyList<string> alreadyFoundWords)
    {
        this.SaveMechanicsData(_coinsAmountMap);
        // Only the coins were stored, so the board must still save itself.
        return false;
    }

    /// <summary>Puts coins on one more cell.</summary>
    public Tween? UpdateCoinsMechanics(CrosswordCharacterController cell, int coinsAmount)
    {
        _coinsAmountMap[Cells.IndexOf(cell)] = coinsAmount;
        return cell.UpdateMechanics(CrosswordMechanics.CoinsWords, withAnimation: true);
    }

    private static void ShowCoins(IEnumerable<CrosswordCharacterController> cells)
    {
        // The queries are lazy and one reads the map's keys, so the cells are copied before
        // updates can change the map.
        foreach (CrosswordCharacterController cell in cells.ToArray())
        {
            cell.UpdateMechanics(CrosswordMechanics.CoinsWords, withAnimation: false);
        }
    }

    /// <summary>They belong to the player at once, and fly when the letter shows.</summary>
    private void AddCoins(CrosswordCharacterController cell, Tween opening)
    {
        // Looks up and takes the amount in one step, so a cell that is both hinted and found pays
        // only once.
        if (!_coinsAmountMap.Remove(Cells.IndexOf(cell), out int amount))
        {
            return;
        }
        PlayerInventory.Instance.CloudPlayerData.Coins.AddCoinsSilence(amount);
        // The mark stays on the cell until the opening starts. The payment above does not wait for
        // it.
        opening.Started += () =>
        {
            cell.UpdateMechanics(CrosswordMechanics.None, withAnimation: false);
            CollectItemsVfxManager.Instance.Show(PlayerItem.Coins, cell.WorldCenter, amount, oneItem: false);
        };
    }
}
