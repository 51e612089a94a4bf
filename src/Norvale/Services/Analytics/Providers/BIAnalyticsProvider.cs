/*
 * Creates the IBiAnalytics client, configures it and feeds it with events. Initialize starts
 * InitBi, which creates the client at once but calls its Init only after the settings, the game
 * logic and the attribution service are ready. The Track methods pass through TrackBiEvent, which
 * holds back the ignored names, and end in SendCustomEvent, which callers can also use directly
 * and without that filter. SetNewConfigValues runs once before Init and then at each update of the
 * settings.
 */
using System.Globalization;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Quenmark.BiAnalytics;
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

/// <summary>Owns the client of the maker's own collector, and supplies the game's properties for every event.</summary>
public sealed class BIAnalyticsProvider : IAnalyticsProvider, IBiProvider
{
    /// <summary>The client has sessions of its own.</summary>
    private static readonly string[] DefaultGameAnalyticsIgnoreEventsList = ["first_launch", "new_session"];

    private readonly BiLog _log = new();
    /// <summary>
    /// Null until Initialize is called; events and requests for the button have no effect before
    /// that.
    /// </summary>
    private IBiAnalytics? _bi;
    private BiTestValidatorLogButtonComponent? _biTestValidatorButton;

    public BiEvents? BiEvents => _bi?.Events;

    /// <summary>The coins of a new player are reported once per installation.</summary>
    private static bool AfterInitEventsAreSent
    {
        get => DataServices.Local.GetBool(LocalPrefsKeys.BiAnalyticsAfterInitEventsAreSent);
        set => DataServices.Local.SetBool(LocalPrefsKeys.BiAnalyticsAfterInitEventsAreSent, value);
    }

    public void Initialize() => InitBi().Forget();

    public void TrackEvent(string eventName) => TrackBiEvent(eventName, null);

    public void TrackEvent(string eventName, string parameterName, int parameterValue) => TrackNumber(eventName, parameterName, parameterValue);

    public void TrackEvent(string eventName, string parameterName, float parameterValue) => TrackNumber(eventName, parameterName, parameterValue);

    public void TrackEvent(string eventName, string parameterName, string parameterValue) =>
        TrackBiEvent(eventName, new() { [parameterName] = parameterValue });

    public void TrackEvent(string eventName, Dictionary<string, object?> parameterValues) => TrackBiEvent(eventName, parameterValues);

    public void TrackValueEvent(string eventName, double value) => TrackNumber(eventName, "value", value);

    public void SendCustomEvent(string eventName, Dictionary<string, object?>? eventData) => _bi?.SendEvent(eventName, eventData);

    public void UpdateTestValidatorButtonState()
    {
        bool isActive = DataServices.Local.GetBool(LocalPrefsKeys.DebugIsBiTestValidatorActive);
        // With the validator off and no button placed there is nothing to undo. If a button
        // exists, the code must go on, to switch the validation off and hide it.
        if (_bi is null || (!isActive && _biTestValidatorButton is null))
        {
            return;
        }
        Func<string> info = _bi.ActivateEventValidationFunc(isActive);
        _biTestValidatorButton ??= BiTestValidatorLogButtonComponent.Place(() => _log.ShowTestValidatorInfo(info()));
        _biTestValidatorButton.Active = isActive;
    }

    /// <summary>
    /// Numbers travel as text in the invariant culture, so 1.5 is "1.5" even on a device that
    /// writes "1,5".
    /// </summary>
    private void TrackNumber(string eventName, string parameterName, IFormattable value) =>
        TrackBiEvent(eventName, new() { [parameterName] = value.ToString(null, CultureInfo.InvariantCulture) });

    private void TrackBiEvent(string eventName, Dictionary<string, object?>? eventData)
    {
        if (!DefaultGameAnalyticsIgnoreEventsList.Contains(eventName))
        {
            SendCustomEvent(eventName, eventData);
        }
    }

    private async Task InitBi()
    {
        // Runs before the first await, so the client exists by the time Initialize returns.
        _bi = new BiAnalyticsImp();
        await Wait.Until(static () => !GameSettings.IsNull);
        await Wait.Until(static () => !GameLogic.IsNull);
        await Wait.Until(static () => AppsFlyerAnalyticsProvider.Initialized);
        UpdateTestValidatorButtonState();
        UserIdProvider ids = AnalyticsController.Instance.UserIdProvider;
        // Awaited because Init below takes AppsflyerID.Value. The id of the app metrics is not
        // needed there, so it is handed over whenever it arrives and does not delay Init.
        await ids.RequestAppsflyer();
        SetAppMetricaId(ids).Forget();
        // Test mode, configuration and test group must be set before Init. It also switches the
        // log on or off before the client gets its log functions.
        SetNewConfigValues();
        _bi.SetLogFunc(_log.Write).SetExceptionFunc((tag, failure) => _log.Write(tag, failure.ToString()));
        _bi.Init(BIPropertyProvider.GetAllGameProperties(), ids.AppsflyerID.Value);
        // The client still wants to save when the game quits, so the cleaning must come after it.
        ApplicationHelper.ReSubscribe();
        GameSettings.OnUpdate += SetNewConfigValues;
        TrySendAfterInitEvents();
    }

    private async Task SetAppMetricaId(UserIdProvider ids) => _bi!.SetAppmetricaId(await ids.RequestAppMetricaId());

    private void SetNewConfigValues()
    {
        SystemSettings settings = GameSettings.Instance.SystemSettings;
        _bi!.SetIsTest(settings.IsTestDevice).SetConfig(GameSettings.Instance.BiSettings.GetConfig()).SetAbTestGroup(settings.Keywords);
        _log.SetActive(settings.IsTestDevice);
    }

    private static void TrySendAfterInitEvents()
    {
        if (!AfterInitEventsAreSent)
        {
            int coins = GameSettings.Instance.EconomySettings.Coins.AmountAtStart;
            BiExtensions.TrySendBiCurrencyIncomeEvent(PlayerItem.Coins, coins, "core", "coins_on_start");
            // Set after the event, so if sending throws, the next start tries again.
            AfterInitEventsAreSent = true;
        }
    }
}
