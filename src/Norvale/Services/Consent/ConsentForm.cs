using Kiln;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Services.Localization;

namespace Norvale.Services.Consent;

/// <summary>Stands in the place of a consent service's form, and says what there is to consent to: nothing.</summary>
public sealed class ConsentForm : OverlayCard
{
    private readonly TaskCompletionSource _closed = new();

    public ConsentForm() : base(Layers.Agreements)
    {
        PushButton agree = Buttons.Wide("").Saying(LocalizationKeys.DialogTermsOfUseButtonContinueKey);
        agree.Clicked += () => _closed.TrySetResult();
        Card = new DialogCard { Children = { new Label(Texts.Body).Saying("Dialog.Consent.Description"), agree } };
        Card.Title.Saying(LocalizationKeys.DialogSettingsButtonCMPKey);
    }

    /// <summary>Ends when the player has closed it.</summary>
    public static async Task Show()
    {
        ConsentForm form = new();
        form.Open();
        await form._closed.Task;
        form.Leave();
    }
}
