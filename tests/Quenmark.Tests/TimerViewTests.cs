/*
 * Checks how a timer view writes the time left and how it follows a timer controller, with plain
 * and with localized text. The controller is driven directly: SetUp gives it a new state, Start
 * begins it and SpendTime takes seconds away, without the timers manager. Views are put on the
 * stage, and their text and the nodes they switch on and off are then read back. The same
 * controller serves a whole test, so subscriptions that a view fails to drop would show up later
 * in it.
 */
using Extensions.Localization;
using Kiln;
using Quenmark.Timer.Controllers;
using Quenmark.Timer.Models.State;
using Quenmark.Timer.View.Components;
using Quenmark.Timer.View.Components.Serializable;
using Quenmark.Timer.View.Utils;
using SkiaSharp;

namespace Quenmark.Tests;

public sealed class TimerViewTests : IDisposable
{
    private static readonly TextStyle Style = new(SKTypeface.Default, 20, SKColors.White);
    /// <summary>
    /// Separators belong to the unit before them, so a list that ends with minutes leaves a colon
    /// at the end.
    /// </summary>
    private static readonly TimeUnitFormat Days = new(TimeUnitType.Days, "{0}d "), Hours = new(TimeUnitType.Hours, "{0}h ");
    private static readonly TimeUnitFormat Minutes = new(TimeUnitType.Minutes, "{0:00}:"), Seconds = new(TimeUnitType.Seconds, "{0:00}");

    private readonly HeadlessHost _host = new();
    private readonly TimerController _timer = new();

    /// <summary>
    /// Field initializers run before this body, so the host already exists when SetUp reads the
    /// time from it.
    /// </summary>
    public TimerViewTests() => SetUp(10);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void OnlyLeadingZerosAreLeftOut()
    {
        TimeUnitFormat[] all = [Days, Hours, Minutes, Seconds];
        Assert.Equal("05:07", Text("0:05:07", all));
        // A zero after a unit that has a value is kept: 2 hours and 9 seconds still show "00:".
        Assert.Equal("2h 00:09", Text("2:00:09", all));
        // Hours are forced to show, but being zero they do not count as a value, so the zero
        // minutes after them are still left out.
        Assert.Equal("0h 07", Text("0:00:07", Hours with { IsShowIfZero = true }, Minutes, Seconds));
        // Hours are those within the day: 1 day and 2 hours give 2h, not 26h, and the day is lost
        // when no unit shows it.
        Assert.Equal("2h 03:", Text("1.02:03:00", Hours, Minutes));
        Assert.Equal("", Text("0:00:07", Hours));

        static string Text(string time, params TimeUnitFormat[] units) =>
            new TimerView(Style) { FormatUnits = units }.ConvertTimeToString(TimeSpan.Parse(time));
    }

    [Fact]
    public void AViewFollowsItsTimerUntilItIsDestroyed()
    {
        Node running = new(), waiting = new();
        TimerView view = new(Style) { FormatUnits = [Minutes, Seconds], TimerActiveObjects = [running], TimerInactiveObjects = [waiting] };
        _host.Stage.Add(view);
        // Before it has a timer, the view already shows the waiting nodes and hides the running
        // ones.
        Assert.Equal((false, true), (running.Active, waiting.Active));
        view.Initialize(_timer);
        _timer.Start();
        // 9.5 s are left, written as "09" because the part second is cut off.
        _timer.SpendTime(0.5f);
        Assert.Equal((true, false, "09"), (running.Active, waiting.Active, view.Text));
        SetUp(0.9);
        view.Initialize(_timer);
        _timer.Start();
        Assert.Equal("09", view.Text); // the last second keeps what was there
        _timer.SpendTime(1);
        Assert.Equal((false, true), (running.Active, waiting.Active));

        SetUp(10);
        view.Initialize(_timer);
        // A second call with the same timer must leave nothing behind: after Destroy, Start may no
        // longer write into the text.
        view.Initialize(_timer);
        view.Destroy();
        _timer.Start();
        Assert.Equal("09", view.Text);
    }

    [Fact]
    public void ALocalizedTimerSpeaksThePlayersLanguage()
    {
        ILocalizationController texts = PlaceTexts();
        LocalizedTimer view = new(Style) { FormatUnits = [Seconds], TimeFormatKey = "Left", OnTimerEndKey = "Ready" };
        _host.Stage.Add(view);
        view.Initialize(_timer);
        _timer.Start();
        _timer.SpendTime(0.5f);
        Assert.Equal("09 left", view.Text);
        texts.SetLanguage(Language.French);
        // While the timer runs, a new language shows only at the next tick, here at 8.5 s.
        Assert.Equal("09 left", view.Text);
        _timer.SpendTime(1);
        Assert.Equal("encore 08", view.Text);
        _timer.Finish();
        Assert.Equal("Tournez", view.Text);
        texts.SetLanguage(Language.English);
        // After the end no tick will come, so the view must renew its text on the language change
        // itself.
        Assert.Equal("Spin", view.Text);
        view.Initialize(_timer);
        view.Destroy();
        texts.SetLanguage(Language.French);
        // A destroyed view no longer listens for the language either.
        Assert.Equal("Spin", view.Text);
    }

    /// <summary>
    /// Gives the existing controller a new state that begins now. The step of one second comes
    /// before the total time, the reverse of the order in which the manager's CreateOrGetTimer
    /// takes them.
    /// </summary>
    private void SetUp(double seconds)
    {
        HostClock clock = new();
        _timer.Setup(new TimerState(clock.Now), clock, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(seconds), 0);
    }

    private ILocalizationController PlaceTexts()
    {
        Localization localization = new()
        {
            ActualLanguageProvider = new AlwaysEnglish(),
            Settings = new LanguageSettings
            {
                LanguageItems = [Source(Language.English, "{0} left", "Spin"), Source(Language.French, "encore {0}", "Tournez")],
            },
        };
        _host.Stage.Add(localization);
        return localization.Controller;

        // Both languages have both keys, so a bracketed key on screen would mean that the view
        // asked for the wrong one.
        static LanguageSource Source(Language language, string left, string ready) => new(language, () =>
        {
            LanguageData data = new(language.ToString());
            data.Init("", new Dictionary<string, string> { ["Left"] = left, ["Ready"] = ready });
            return data;
        });
    }

    /// <summary>
    /// Drops what it is told to store, so each new Localization begins in English whatever a test
    /// switched to.
    /// </summary>
    private sealed class AlwaysEnglish : IActualLanguageProvider
    {
        public Language GetActualLanguage() => Language.English;

        public void SetActualLanguage(Language language)
        {
        }
    }
}
