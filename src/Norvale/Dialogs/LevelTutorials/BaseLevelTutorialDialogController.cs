/*
 * Gives tutorial dialogs a guide's message that stays above the letter wheel. The message view is
 * borrowed from UIItemsPool in InitializePoolItem and returned in ReleasePoolItem, and a derived
 * dialog places MessageTutorialContainer in its own tree. Initialize must supply the game screen
 * before the dialog opens, because OnLateFrame reads the wheel through it.
 */
using System.Numerics;
using Kiln;
using Norvale.Screens;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Dialogs;

/// <summary>The guide speaks from just above the letter wheel.</summary>
public abstract class BaseLevelTutorialDialogController : BaseDialogController
{
    /// <summary>Between wheel and message, in world units.</summary>
    private const float MessageSpacing = 0.71f;

    protected BaseLevelTutorialDialogController() => IsAutoClose = true; // it has sounds of its own

    public override bool HidesScreen => false;

    protected Node MessageTutorialContainer { get; } = new() { Anchor = Anchor.Bottom };

    protected GameScreenController GameScreenController { get; private set; } = null!;

    protected CharacterMessageTutorialView CharacterMessageView { get; private set; } = null!;

    protected GameAlphabetView AlphabetView => GameScreenController.AlphabetView;

    protected GameAlphabetController Wheel => AlphabetView.GameAlphabetController;

    public virtual void Initialize(GameScreenController gameScreenController) => GameScreenController = gameScreenController;

    public override void InitializePoolItem()
    {
        base.InitializePoolItem();
        CharacterMessageView = UIItemsPool.Instance.GetPoolItem<CharacterMessageTutorialView>(MessageTutorialContainer)!;
    }

    public override void ReleasePoolItem()
    {
        // Returned before the base releases the dialog, the reverse of the order in which they
        // were set up.
        UIItemsPool.Instance.ReleasePoolItem(CharacterMessageView);
        base.ReleasePoolItem();
    }

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        AudioController.Instance.PlayAudioAction(AudioActionType.DialogTutorialOpen);
    }

    public override void CloseDialog(bool withAnimation)
    {
        // Asked before the base closes the dialog, so closing one that is not open makes no sound.
        if (IsDialogOpen)
        {
            AudioController.Instance.PlayAudioAction(AudioActionType.DialogTutorialClose);
        }
        base.CloseDialog(withAnimation);
    }

    protected override void OnLateFrame(float seconds)
    {
        if (IsDialogOpen)
        {
            // Two centred boxes touch when their centres are half of both heights apart: a wheel
            // of 400 and a message of 218 give 309. That is scaled with the wheel and turned into
            // world units, and the spacing is added unscaled. Doing it every late frame lets the
            // message follow the wheel.
            float heights = CharacterMessageView.Size.Y + Wheel.Size.Y;
            MessageTutorialContainer.WorldPosition = Wheel.WorldPosition + new Vector2(0, MessageSpacing + Wheel.WorldScale.Y * heights / 2 / UnitsPerWorld);
        }
    }

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        Tween show = base.PlayShowDialogAnimation(onShowComplete);
        // The message waits for the whole show animation, so it drops in only once the dialog
        // itself is there.
        CharacterMessageView.PlayMessageAnimation().Delay = show.FullDuration;
        return show;
    }
}
