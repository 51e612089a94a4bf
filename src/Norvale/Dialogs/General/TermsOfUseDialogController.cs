/*
 * Holds the player at a card until the terms are accepted. ShowDialog resets the switch, opens the
 * card and returns a task. The switch enables the confirm button, whose press hides the card and
 * completes the task.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Some countries want players to agree before anything begins. There is no way past it.</summary>
public sealed class TermsOfUseDialogController : OverlayCard
{
    private const float RowHeight = 80, RowPadding = 24;

    private readonly Switch _agreement = new() { Anchor = Anchor.Right };
    private readonly PushButton _btnConfirm = Buttons.Wide("").Saying(LocalizationKeys.DialogTermsOfUseButtonContinueKey);
    private TaskCompletionSource<bool> _completionSource = new();

    public TermsOfUseDialogController() : base(Layers.Agreements)
    {
        // Puts the right edge of the switch RowPadding from the row's: a switch 100 wide sits at
        // -74 and reaches from -124 to -24.
        _agreement.Position = new Vector2(-RowPadding - _agreement.Size.X / 2, 0);
        Card = new DialogCard { Children = { new Label(Texts.Body).Saying(LocalizationKeys.DialogTermsOfUseDescriptionKey) } };
        Card.Title.Saying(LocalizationKeys.DialogTermsOfUseTitleKey);
        PageLinks pages = new(
            showNotify: false,
            (LocalizationKeys.DialogTermsOfUseLinkTermsOfServiceKey, LinkSettings.Instance.TermsOfUse, null),
            (LocalizationKeys.DialogTermsOfUseLinkPrivacyPolicyKey, LinkSettings.Instance.PrivacyPolicy, null));
        if (pages.Children.Count > 0)
        {
            Card.Add(pages);
        }
        Card.Add(MakeAgreementRow(), _btnConfirm);
        _agreement.Changed += OnToggleChange;
        _btnConfirm.Clicked += OnConfirmClick;
    }

    /// <summary>Ends when the player has agreed.</summary>
    public Task ShowDialog()
    {
        // A completion source can be completed only once, so each showing needs its own.
        _completionSource = new TaskCompletionSource<bool>();
        _agreement.IsOn = false;
        // Called directly, so the button is off even if setting the switch raises no change.
        OnToggleChange(false);
        Open();
        return _completionSource.Task;
    }

    public void OnToggleChange(bool value) => _btnConfirm.IsInteractable = value;

    public void OnConfirmClick()
    {
        // Hidden first, because code that awaits the task may go on inside TrySetResult. A
        // repeated call returns false there instead of throwing.
        Active = false;
        _completionSource.TrySetResult(true);
    }

    /// <summary>
    /// The label's width leaves out three paddings: left of it, between it and the switch, and
    /// right of the switch.
    /// </summary>
    private Picture MakeAgreementRow() => new(Plates.Inset)
    {
        Size = new Vector2(Theme.ContentWidth, RowHeight),
        Children =
        {
            new Label(Texts.Small)
            {
                Anchor = Anchor.Left,
                Pivot = new Vector2(0, 0.5f),
                Position = new Vector2(RowPadding, 0),
                MaxWidth = Theme.ContentWidth - 3 * RowPadding - _agreement.Size.X,
            }.Saying(LocalizationKeys.DialogTermsOfUseToggleConfirmationKey),
            _agreement,
        },
    };
}
