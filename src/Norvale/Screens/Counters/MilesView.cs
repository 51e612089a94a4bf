/*
 * Shows the miles as a row of digit cells and counts up to a new number when miles land. Show
 * writes all numbers, from the data's change event, from a caller or from a running count. Numbers
 * cached by CacheCurrentPanelItemCount wait in a queue, and enabling the view or a landing takes
 * the oldest before falling back to the live count.
 */
using System.Globalization;
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>The miles that the player has travelled, a cell for each digit. New ones are counted up.</summary>
public sealed class MilesView : Counter, ICollectItemVfxTarget
{
    private const int MostCells = 7;
    private const float CounterDuration = 0.6f;
    private const float CellScaleTarget = 1.2f, CellScaleDuration = 0.15f, CellReturnTime = 0.2f;

    private readonly MilesCounterCell[] _charCells = [.. Enumerable.Range(0, MostCells).Select(static _ => new MilesCounterCell())];
    /// <summary>
    /// Oldest first. Say 100 and then 120 are cached before two gains that end at 150: enabling
    /// shows 100, the first landing counts to 120 and the second to 150.
    /// </summary>
    private readonly Queue<int> _milesCountQueue = new();
    private int _milesCount;

    /// <param name="anchorPriority">Of several counters on the screen, miles fly to the one with the lowest number.</param>
    public MilesView(int anchorPriority = 0) : base("mile", hasPlus: false)
    {
        // The cells replace the single text of the base, which stays only to lend the row its
        // offsets.
        Amount.Active = false;
        Row digits = new() { Anchor = Anchor.Fill, LowerLeftOffset = Amount.LowerLeftOffset, UpperRightOffset = Amount.UpperRightOffset };
        digits.Add(_charCells);
        Front.Add(digits);
        Traits.Add(new CollectItemVfxAnchor(PlayerItem.Mile) { Priority = anchorPriority, LandingPlace = Target, IsAlwaysThere = true });
    }

    /// <summary>The least number of digits, filled up with leading zeros.</summary>
    public int MinCells { get; init; } = 1;

    /// <summary>Where the word for miles stands, when the place has room for it.</summary>
    public Label? MilesLabel { get; init; }

    private static MilesData Miles => PlayerInventory.Instance.CloudPlayerData.Miles;

    public void UpdateMilesCountToSpecificValue(int count)
    {
        Show(count);
        string number = count.ToString(CultureInfo.InvariantCulture);
        // The cells show the number itself, which every language puts last.
        MilesLabel?.Text = Localization.Instance.Controller.GetFormatted(LocalizationKeys.CommonLogoMilesKey, count)[..^number.Length];
    }

    public void CacheCurrentPanelItemCount() => _milesCountQueue.Enqueue(Miles.MilesCount);

    public void OnItemCollected()
    {
        // The start is what the cells show now, read before the animation and not when counting
        // begins.
        int from = _milesCount, to = GetActualMilesCount();
        Sequence landing = new();
        foreach (MilesCounterCell cell in _charCells)
        {
            // Cells beyond the number's length are inactive and get no effect.
            if (cell.Active)
            {
                VfxPool.Instance.GetPoolItem(VfxType.GameCharacterAccept, cell, autoRelease: true);
            }
            landing.At(0, cell.ScaleTo(CellScaleTarget, CellScaleDuration));
            landing.At(CellReturnTime, cell.ScaleTo(1, CellScaleDuration));
        }
        // Counting starts as the cells begin to shrink back, 0.2 seconds after the landing.
        landing.At(CellReturnTime, () =>
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.CoinsFlyFinish);
            Count(from, to);
        });
        landing.Interval(CounterDuration);
    }

    public void OnItemCollected(int count)
    {
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Subscribed only while enabled; OnDisabled must undo it.
        Miles.ViewsOutdated += ShowMiles;
        UpdateMilesCountToSpecificValue(GetActualMilesCount());
    }

    protected override void OnDisabled()
    {
        Miles.ViewsOutdated -= ShowMiles;
        base.OnDisabled();
    }

    /// <summary>
    /// Passes the queue by and jumps straight to the live number.
    /// </summary>
    private void ShowMiles() => UpdateMilesCountToSpecificValue(Miles.MilesCount);

    /// <summary>
    /// Taking a number removes it, so call this once for each display or landing.
    /// </summary>
    private int GetActualMilesCount() => _milesCountQueue.TryDequeue(out int cached) ? cached : Miles.MilesCount;

    private void Count(int from, int to)
    {
        Tween.Between(from, to, CounterDuration, value => Show((int)value))
            .WhenStarted(static () => AudioController.Instance.PlayAudioAction(AudioActionType.MilesCounterChangeAnimation))
            .WhenEnded(() =>
            {
                Array.ForEach(_charCells, static cell => cell.Scale = Vector2.One);
                // The cast cuts off fractions on the way, so the exact end is written here.
                Show(to);
            });
    }

    private void Show(int count)
    {
        // Kept in step with the cells even during a count, as the next landing starts from it.
        _milesCount = count;
        // With MinCells at 4, 57 becomes "0057": four cells are on, the other three off and blank.
        string digits = count.ToString(CultureInfo.InvariantCulture).PadLeft(MinCells, '0');
        for (int i = 0; i < MostCells; i++)
        {
            _charCells[i].Active = i < digits.Length;
            _charCells[i].Label.Text = i < digits.Length ? digits[i].ToString() : "";
        }
    }
}
