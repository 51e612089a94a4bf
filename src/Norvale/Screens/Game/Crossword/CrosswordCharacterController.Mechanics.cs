/*
 * Handles what lies on a crossword cell besides its letter: the mechanics, held as combined flags,
 * and a button that opens the cell for a watched ad. UpdateMechanics is the way in for mechanics;
 * it changes the flags, shows or hides the matching views and raises MechanicsUpdate. Views and
 * button are made on first use and kept, hidden by Active rather than removed. Views are switched
 * on only while the cell is still closed, in the Default state.
 */
using Kiln;
using Norvale.Dialogs.Reward;
using Norvale.Looks;

namespace Norvale.Screens;

public partial class CrosswordCharacterController
{
    private readonly Dictionary<CrosswordMechanics, BaseCrosswordMechanicsView> _mechanicsViews = [];

    /// <summary>
    /// Null until CellRewardedButton is first read. HasRewardedButton and SwitchRewardedButton go
    /// by the field, so asking about a cell, as CellPicker does, makes no button.
    /// </summary>
    private CellRewardedButton? _cellRewardedButton;

    /// <summary>The mechanics on the cell.</summary>
    public CrosswordMechanics CrosswordMechanics { get; private set; }

    /// <summary>The player has opened it by watching an ad.</summary>
    public bool ActivateByRewardCell { get; private set; }

    /// <summary>The cell can be opened by watching an ad.</summary>
    public bool HasRewardedButton => _cellRewardedButton?.Active == true;

    /// <summary>Inactive until somebody offers it.</summary>
    public CellRewardedButton CellRewardedButton => _cellRewardedButton ??= MakeRewardedButton();

    /// <summary>Also of one that was opened meanwhile: its button may serve again.</summary>
    public void SwitchRewardedButton(bool enable) => _cellRewardedButton?.SwitchView(enable);

    /// <summary>Few cells ever need one, so it is made when it is asked for. Null when the mechanic shows nothing on cells.</summary>
    public BaseCrosswordMechanicsView? GetMechanicsView(CrosswordMechanics mechanics)
    {
        // A mechanic without a view is not remembered, so view stays null and MakeMechanicsView is
        // asked again next time.
        if (!_mechanicsViews.TryGetValue(mechanics, out BaseCrosswordMechanicsView? view) && MakeMechanicsView(mechanics) is { } made)
        {
            _mechanicsViews[mechanics] = view = made;
            made.Active = false;
            _contentView.Add(made);
        }
        return view;
    }

    /// <summary>Adds a mechanic, or takes all away with None.</summary>
    /// <returns>How it comes or goes, if that shows.</returns>
    public Tween? UpdateMechanics(CrosswordMechanics mechanics, bool withAnimation)
    {
        Tween? animation = null;
        if (mechanics == CrosswordMechanics.None && CrosswordMechanics != CrosswordMechanics.None)
        {
            // Must run before the flags change, since it finds the views to hide by the flags the
            // cell still has.
            animation = DeactivateMechanicsViews(withAnimation);
        }
        CrosswordMechanics = CrosswordMechanicsExtensions.GetUpdatedMechanics(CrosswordMechanics, mechanics);
        // An opened cell still takes the flag and raises the event, but shows nothing and returns
        // null.
        if (mechanics != CrosswordMechanics.None && State == CharacterState.Default)
        {
            animation = ActivateMechanicsViews(mechanics, withAnimation);
        }
        MechanicsUpdate?.Invoke(this);
        return animation;
    }

    /// <summary>The player has watched the ad that opens the cell.</summary>
    public void OnRewardedCell()
    {
        // Set before the board is told, so whatever reacts to the hint can already see that an ad
        // opened the cell.
        ActivateByRewardCell = true;
        CrosswordController crossword = ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)!.CrosswordController;
        crossword.AddHint(this, silence: false, fromFoundedWord: false);
        crossword.OnCellHintedAnimation(this, fromHint: true, simply: false);
        // Comes after the board has recorded the hint; it starts the reveal and raises Hinted. The
        // game screen must exist by then.
        PlayShowHintAnimation(0, animated: true);
    }

    private static BaseCrosswordMechanicsView? MakeMechanicsView(CrosswordMechanics mechanics) => mechanics switch
    {
        CrosswordMechanics.CoinsWords => new BaseAnimCrosswordMechanicsView(Assets.Icon("coin"), 0.5f),
        CrosswordMechanics.SimpleEventCatchElement => new SimpleEventsCatchElementCrosswordMechanicsView(),
        _ => null,
    };

    private CellRewardedButton MakeRewardedButton()
    {
        CellRewardedButton button = new() { Active = false };
        // Subscribed once for each cell, because the button is kept after it is made.
        button.OnAfterSuccessReward += OnRewardedCell;
        button.UpdateHighlightColor(_highlightImage.Color);
        _contentView.Add(button);
        return button;
    }

    private Sequence? DeactivateMechanicsViews(bool withAnimation)
    {
        // On an opened cell there is nothing to animate, so the views vanish at once, whatever the
        // flags say.
        if (State != CharacterState.Default)
        {
            HideMechanicsViews();
            return null;
        }
        Sequence hide = new();
        foreach ((CrosswordMechanics mechanics, BaseCrosswordMechanicsView view) in _mechanicsViews)
        {
            if (!CrosswordMechanics.HasFlag(mechanics))
            {
                continue;
            }
            if (withAnimation)
            {
                // The hide animations run side by side, and each view stays active until its own
                // is complete; switching it off earlier would cut it short.
                hide.With(view.PlayHideAnimation().WhenCompleted(() => view.Active = false));
            }
            else
            {
                view.Active = false;
            }
        }
        // Without animation this is an empty sequence, not null.
        return hide;
    }

    private Tween? ActivateMechanicsViews(CrosswordMechanics added, bool withAnimation)
    {
        // Runs through all mechanics the cell now has, not just the added one, so that views
        // hidden earlier come back too.
        foreach (CrosswordMechanics mechanics in CrosswordMechanicsExtensions.CrosswordMechanicsTypes.Skip(1))
        {
            if (CrosswordMechanics.HasFlag(mechanics))
            {
                GetMechanicsView(mechanics)?.Active = true;
            }
        }
        // A value that combines several flags matches no arm of MakeMechanicsView, so it ends
        // here: its views are shown, but without an animation.
        if (GetMechanicsView(added) is not { } addedView)
        {
            return null;
        }
        if (withAnimation)
        {
            return addedView.PlayCreateAnimation();
        }
        // Without the entrance the view is reset before it idles, so nothing is left of an earlier
        // hide animation.
        addedView.ResetView();
        return addedView.PlayIdleAnimation();
    }

    /// <summary>
    /// Leaves the flags alone; UpdateMechanics changes them afterwards.
    /// </summary>
    private void HideMechanicsViews()
    {
        foreach (BaseCrosswordMechanicsView view in _mechanicsViews.Values)
        {
            view.Active = false;
        }
    }
}
