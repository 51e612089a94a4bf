/*
 * Checks when the player is asked for consent, what happens if the consent service fails, how a
 * consent is forgotten or changed, and how version numbers are compared. The constructor puts a
 * local service into OutsideServices before the game starts, and its callback counts forms in
 * _forms instead of showing them. Start runs a manager's Setup to its end; a test that must act or
 * let time pass during Setup takes a manager from Make and steps the host itself.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Consent;
using Platform.Consent;
using Quenmark.ConsentPolicy.Core.Types;

namespace Norvale.Tests;

public sealed class ConsentManagerTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly LocalConsentService _service;
    private readonly StartedGame _game;
    private int _forms;

    public ConsentManagerTests()
    {
        OutsideServices.Current.Consent = _service = new LocalConsentService(() =>
        {
            _forms++;
            return Task.CompletedTask;
        });
        _game = new StartedGame(_host, static () => StartedGame.BeAt(30));
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("", ConsentState.Required, TypeConsentStatus.Unknown, true, 0)] // nobody knows where the player is
    [InlineData("US", ConsentState.NotRequired, TypeConsentStatus.NotRequired, true, 0)]
    [InlineData("FR", ConsentState.Required, TypeConsentStatus.Obtained, true, 1)]
    public void ThePlayerIsAskedWhereThatIsRequired(string country, ConsentState requirement, TypeConsentStatus status, bool adsMay, int forms)
    {
        // Cleared first, so that a true found below was set by this manager's Setup.
        OutsideServices.Current.Ads.HasUserConsent = null;
        _service.Requirement = requirement;
        ConsentManager consent = Start(country);
        Assert.Equal((status, adsMay, forms), (consent.ConsentStatus, OutsideServices.Current.Ads.HasUserConsent, _forms));
        // IsConsentRequired goes with Obtained in these cases. Without a known country it is
        // false, even though the service says Required.
        Assert.Equal(status == TypeConsentStatus.Obtained, consent.IsConsentRequired);
        Assert.Equal(forms > 0, consent.ArePrivacyOptionsRequired());
    }

    [Fact]
    public void AServiceThatFailsOrNeverAnswersHoldsUpNobody()
    {
        _service.Error = new ConsentError(1, "down");
        Assert.Equal(TypeConsentStatus.Error, Start("FR").ConsentStatus);
        OutsideServices.Current.Consent = new SilentService();
        ConsentManager consent = Make("FR");
        // The service never answers, so Setup must give up by itself after a while. Start would
        // hold the clock still, and that moment would not come.
        _host.StepUntil(consent.Setup());
        Assert.Equal(TypeConsentStatus.Error, consent.ConsentStatus);
        _host.Device.Reachability = Reachability.None;
        // The silent service is still in place and the clock stands still, so without a network
        // the error has to come without waiting.
        Assert.Equal(TypeConsentStatus.Error, Start("FR").ConsentStatus);
    }

    [Fact]
    public void SomeCountriesWantAgreementToTheTermsFirst()
    {
        ConsentManager consent = Make("DE", "DE");
        Task start = consent.Setup();
        _host.StepUntil(() => Panel is not null);
        _host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(_host));
        PushButton confirm = Panel!.FindAll<PushButton>()[^1];
        Switch agreement = Panel!.Find<Switch>()!;
        Assert.False(confirm.IsInteractable);
        _host.Tap(agreement);
        _host.Step(2);
        Assert.True(confirm.IsInteractable);
        _host.StepFor(0.5f);
        _host.Tap(agreement);
        _host.StepFor(0.5f);
        Assert.False(confirm.IsInteractable);
        _host.Tap(agreement);
        _host.StepFor(0.5f);
        Assert.False(start.IsCompleted);
        _host.Tap(confirm);
        _host.StepUntil(start);
        // Agreeing to the terms counts as Obtained by itself, so the form of the service was not
        // shown.
        Assert.Equal((TypeConsentStatus.Obtained, 0, null), (consent.ConsentStatus, _forms, Panel));

        Assert.Equal(TypeConsentStatus.NotRequired, Start("DE", "DE").ConsentStatus); // from now on the consent service decides
    }

    [Fact]
    public void AConsentThatAdsNeverGotIsForgottenAfterSomeDays()
    {
        _service.Requirement = ConsentState.Required;
        ConsentManager consent = Start("FR");
        OutsideServices.Current.Ads.HasUserConsent = false;
        GameSettings.Instance.ConsentSettings.ConsentDelayDays = 3;
        // Starts the count at day 0, since ads have no consent although the service holds one.
        consent.UpdateReset();
        Wait(days: 2.9f);
        Assert.Equal(ConsentState.Obtained, _service.State);
        OutsideServices.Current.Ads.HasUserConsent = true;
        // Day 3.9 is past the limit, but ads have the consent by now, so the timer is cleared and
        // not the consent.
        Wait(days: 1);
        Assert.False(PlayerInventory.Instance.LocalPlayerData.ConsentData.IsTimerRejectSet());
        OutsideServices.Current.Ads.HasUserConsent = false;
        Wait(days: 1);
        // The count began anew at day 4.9 and reaches its three days at 7.9.
        Wait(days: 3);
        Assert.Equal(ConsentState.Unknown, _service.State);

        // Moves the calendar without running frames, so UpdateReset has to be called by hand.
        void Wait(float days)
        {
            _host.Calendar.SetUtcNow(_host.Clock.UtcNow.AddDays(days));
            consent.UpdateReset();
        }
    }

    [Fact]
    public void ThePlayerCanThinkAgain()
    {
        LocalConsentService service = new(ConsentForm.Show) { Requirement = ConsentState.Required };
        OutsideServices.Current.Consent = service;
        Task start = Make("FR").Setup();
        CloseForm();
        _host.StepUntil(start);
        Assert.Equal(ConsentState.Obtained, service.State);

        SettingsDialogController settings = StartedGame.Dialogs.ShowSettingsDialog()!;
        _host.StepUntil(() => settings.TakesInput != false);
        _host.Step();
        Assert.Empty(ScreenFaults.Find(_host, settings));
        new Player(_host).Press("Privacy choices");
        CloseForm();
        _host.StepFor(1);
        Assert.True(settings.IsDialogOpen);
    }

    /// <summary>
    /// Waits for the form, presses its button and waits until it is gone. Single fails if the form
    /// has more than one button, so a choice added there has to be answered here too.
    /// </summary>
    private void CloseForm()
    {
        _host.StepUntil(() => _host.Stage.Find<ConsentForm>() is not null);
        _host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(_host));
        _host.Tap(_host.Stage.Find<ConsentForm>()!.FindAll<PushButton>().Single());
        _host.StepUntil(() => _host.Stage.Find<ConsentForm>() is null);
    }

    /// <summary>
    /// Missing parts count as 0, so 1.2 equals 1.2.0, and a beta comes before its release. Digits
    /// are compared as numbers: as text, beta10 would come before beta2 and 1.10 before 1.9.
    /// </summary>
    [Theory]
    [InlineData("1.2", "1.2.0", ATTProvider.VersionComparisonResult.Equal)]
    [InlineData("1.2-beta1", "1.2", ATTProvider.VersionComparisonResult.Lesser)]
    [InlineData("1.2-beta2", "1.2-beta10", ATTProvider.VersionComparisonResult.Lesser)]
    [InlineData("1.10", "1.9", ATTProvider.VersionComparisonResult.Greater)]
    public void VersionsAreComparedByTheirNumbers(string a, string b, ATTProvider.VersionComparisonResult expected) =>
        Assert.Equal(expected, ATTProvider.CompareVersions(a, b));

    /// <summary>
    /// Looked up on the stage at each use and null while no panel is there, so a test can wait for
    /// it and also check that it has gone.
    /// </summary>
    private TermsOfUseDialogController? Panel => _host.Stage.Find<TermsOfUseDialogController>();

    /// <summary>
    /// The country is passed in, so the result does not hang on where the tests run. Countries in
    /// termsOfUse ask for agreement to the terms first.
    /// </summary>
    private static ConsentManager Make(string country, params string[] termsOfUse) =>
        new() { Settings = ConsentPolicySettings.Load().In(country, termsOfUse) };

    /// <summary>The clock stands still, so that a busy machine is no slow service.</summary>
    private ConsentManager Start(string country, params string[] termsOfUse)
    {
        ConsentManager consent = Make(country, termsOfUse);
        _host.StepUntil(consent.Setup(), atMostSeconds: 0);
        return consent;
    }

    /// <summary>
    /// Returns tasks that nobody completes, which leaves it to the manager to stop waiting.
    /// </summary>
    private sealed class SilentService : IConsentService
    {
        public ConsentState State => ConsentState.Unknown;

        public bool ArePrivacyOptionsRequired => false;

        public Task<ConsentError?> Update(bool isUnderAge) => new TaskCompletionSource<ConsentError?>().Task;

        public Task<ConsentError?> ShowFormIfRequired() => Update(false);

        public Task<ConsentError?> ShowPrivacyOptions() => Update(false);

        public void Reset()
        {
        }
    }
}
