using Kiln;

namespace Platform.Consent;

/// <summary>Stands in for the consent service. Nothing here collects personal data, so it has nothing to ask, unless it is told to.</summary>
/// <param name="showForm">Ends when the player has closed the form.</param>
public sealed class LocalConsentService(Func<Task> showForm) : IConsentService
{
    private const string AnswerKey = "local_consent_given";

    private ConsentState _state;

    /// <summary>What applies to a player who has not been asked.</summary>
    public ConsentState Requirement { get; set; } = ConsentState.NotRequired;

    /// <summary>Set it to see what happens when the service fails.</summary>
    public ConsentError? Error { get; set; }

    /// <summary>The answer survives a restart.</summary>
    public ConsentState State => Host.Current.Preferences.Has(AnswerKey) ? ConsentState.Obtained : _state;

    public bool ArePrivacyOptionsRequired => State is ConsentState.Required or ConsentState.Obtained;

    public Task<ConsentError?> Update(bool isUnderAge) => Answer(() =>
    {
        _state = Requirement;
        return Task.CompletedTask;
    });

    public Task<ConsentError?> ShowFormIfRequired() => Answer(() => State == ConsentState.Required ? Ask() : Task.CompletedTask);

    public Task<ConsentError?> ShowPrivacyOptions() => Answer(Ask);

    public void Reset()
    {
        _state = ConsentState.Unknown;
        Host.Current.Preferences.Delete(AnswerKey);
    }

    private async Task Ask()
    {
        await showForm();
        Host.Current.Preferences.SetInt(AnswerKey, 1);
    }

    private async Task<ConsentError?> Answer(Func<Task> act)
    {
        await Wait.Frame(); // a real service never answers inside the call
        if (Error is null)
        {
            await act();
        }
        return await Host.Current.Background.Run(() => Error).ConfigureAwait(false);
    }
}
