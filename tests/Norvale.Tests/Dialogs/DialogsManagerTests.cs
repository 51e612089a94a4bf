using Kiln;
using Norvale.Dialogs;
using Norvale.Modules;
using Norvale.Services.Pools;
using QuenMark.Utils.Pool;

namespace Norvale.Tests;

public sealed class DialogsManagerTests
{
    private const float ShowSeconds = 0.5f;

    [Fact]
    public void ADialogLocksWhatIsBelowUntilItHasGone()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        using TestDialogs dialogs = new(game);
        List<string> heard = dialogs.Listen();
        TestDialog lower = dialogs.Open()!;
        Assert.Equal(["start", "open start"], heard);
        Assert.True(lower.IsDialogOpen);
        Assert.False(lower.IsCancelable()); // it takes no input while it comes in, so the back key cannot close it either
        Assert.True(dialogs.Manager.CloseLastActiveDialog());
        game.Host.StepFor(ShowSeconds + 0.1f);
        Assert.Equal(["start", "open start", "opened", "open"], heard);
        TestDialog upper = dialogs.Open()!;
        Assert.False(lower.IsCancelable());
        game.Host.StepFor(ShowSeconds + 0.1f);
        heard.Clear();

        Assert.True(dialogs.Manager.CloseLastActiveDialog());
        Assert.False(upper.IsDialogOpen);
        upper.CloseDialog(); // a second request changes nothing
        game.Host.StepFor(ShowSeconds + 0.1f);
        Assert.Equal(["closing", "close start", "closed", "close"], heard);
        Assert.Same(lower, dialogs.Manager.GetCurrentActiveDialog());
        Assert.True(lower.IsCancelable());

        dialogs.Manager.CloseDialog(lower, withAnimation: false);
        Assert.Equal(["closing", "close start", "closed", "close", "all closed"], heard[4..]);
        Assert.False(dialogs.Manager.CloseLastActiveDialog());
        Assert.True(lower.DialogClosedCompletionSource.Task.IsCompleted);
    }

    [Theory]
    [InlineData("taken")]
    [InlineData("filled")]
    [InlineData("shown")]
    public void ADialogThatFailsIsGoneAndThePlayerGoesOn(string when)
    {
        using StartedGame game = StartedGame.AtLevel(20);
        using TestDialogs dialogs = new(game);
        List<Exception> failures = [];
        game.Host.Failed = failures.Add;
        TestDialog.Fault.Value = when;
        Assert.Null(dialogs.Manager.ShowDialog<TestDialog>(DialogType.RateUs, static dialog => dialog.FailAt("filled")));
        Assert.Single(failures);
        Assert.False(dialogs.Manager.HasActiveDialog());
        Assert.False(StartedGame.Router.IsCovered);
        Assert.DoesNotContain(dialogs.Manager.FindAll<TestDialog>(), static dialog => dialog.IsLive);

        TestDialog.Fault.Value = "";
        Assert.NotNull(dialogs.Open());
        game.Host.StepFor(ShowSeconds + 0.1f);
        Assert.True(dialogs.Manager.CloseLastActiveDialog());
    }

    [Fact]
    public void AFailingListenerStopsNoClose()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        using TestDialogs dialogs = new(game);
        game.Host.Failed = static _ => { };
        TestDialog dialog = dialogs.Open()!;
        dialog.OnCloseStart += static _ => throw new InvalidOperationException();
        dialog.OnClose += static _ => throw new InvalidOperationException();
        dialogs.Manager.OnDialogClose += static _ => throw new InvalidOperationException();
        dialog.CloseDialog();
        game.Host.StepFor(ShowSeconds + 0.1f);
        Assert.False(dialogs.Manager.HasActiveDialog());
        Assert.True(dialog.DialogClosedCompletionSource.Task.IsCompleted);
    }

    [Fact]
    public void AToastGivesNobodyItsInput()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        using TestDialogs dialogs = new(game);
        TestDialog dialog = dialogs.Open()!;
        dialogs.Manager.ShowDialog<TestDialog>(DialogType.RateUs)!.CloseDialog(withAnimation: false);
        StartedGame.Dialogs.ShowNotification("Hello", 1);
        Assert.False(dialog.TakesInput); // it still comes in
        game.Host.StepFor(ShowSeconds + 0.1f);
        dialog.SetInteractable(false);
        dialogs.Manager.ShowDialog<TestDialog>(DialogType.RateUs)!.CloseDialog(withAnimation: false);
        Assert.False(dialog.TakesInput); // busy is busy, whatever came and went above
    }

    [Fact]
    public void AClosingDialogWaitsTheWholeTimeOfItsShow()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        using TestDialogs dialogs = new(game);
        TestDialog dialog = dialogs.Open()!;
        game.Host.StepFor(0.1f);
        dialog.CloseDialog();
        game.Host.StepFor(ShowSeconds - 0.1f);
        Assert.Contains(dialog, dialogs.Manager.ActiveDialogs);
        game.Host.StepFor(0.2f);
        Assert.Empty(dialogs.Manager.ActiveDialogs);
    }

    [Fact]
    public void TheToastLocksNothingAndClosesItself()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        DialogsManager manager = StartedGame.Dialogs;
        NotificationDialogController toast = manager.ShowNotification("Hello", 1.5f)!;
        Assert.False(manager.HasActiveDialog());
        Assert.False(manager.CloseLastActiveDialog());
        Assert.False(StartedGame.Router.IsCovered);
        game.Host.StepFor(1);
        Assert.Same(toast, manager.ShowNotification("Hello", 1.5f)); // the same text does not stay longer
        game.Host.StepFor(0.7f);
        Assert.False(toast.IsDialogOpen);

        manager.ShowNotification("One", 1.5f);
        game.Host.StepFor(1);
        Assert.Same(toast, manager.ShowNotification("Another", 1.5f)); // another text starts over on the same toast
        game.Host.StepFor(1);
        Assert.True(toast.IsDialogOpen);
        game.Host.StepFor(1.5f);
        Assert.False(manager.IsActiveSilentDialog<NotificationDialogController>());
    }

    [Fact]
    public void OnlyItsOwnRequestEndsTheSpinner()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        DialogsManager manager = StartedGame.Dialogs;
        manager.ShowWaitingDialog("first", true, true, true);
        manager.ShowWaitingDialog("second", true, true, true);
        manager.HideWaitingDialog("second");
        game.Host.StepFor(1);
        Assert.True(manager.IsActiveSilentDialog<WaitingDialogController>());
        manager.HideWaitingDialog("first");
        game.Host.StepFor(1);
        Assert.False(manager.IsActiveSilentDialog<WaitingDialogController>());
    }

    [Fact]
    public void TheLockClosesTheGameToEverything()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        DialogsManager manager = StartedGame.Dialogs;
        int allClosed = 0;
        manager.OnAllDialogsClosed += () => allClosed++;
        StartedGame.Router.LockScreen();
        StartedGame.Router.LockScreen(); // takes the place of the first one, and nobody hears of a gap
        Assert.Equal(0, allClosed);
        Assert.IsType<LockScreenDialogController>(Assert.Single(manager.ActiveDialogs));
        Assert.IsType<TouchArea>(game.Host.Stage.HitTest(default));
        Assert.True(manager.CloseLastActiveDialog());
        Assert.True(manager.HasActiveDialog());
        StartedGame.Router.UnlockScreen();
        Assert.Equal(1, allClosed);
        Assert.False(manager.HasActiveDialog());
        StartedGame.Router.UnlockScreen();
    }

    /// <summary>A dialog service beside the game's own, with one kind of dialog.</summary>
    private sealed class TestDialogs : IDisposable
    {
        public TestDialogs(StartedGame game)
        {
            IReadOnlyList<Func<BasePoolItem>> templates = [static () => new TestDialog()];
            Manager = new DialogsManager(new DialogPool { PoolSettings = new DialogPoolSettings { Items = templates } });
            game.Host.Scenes.Kept.Add(Manager);
            game.Host.StepUntil(Manager.Setup());
        }

        public DialogsManager Manager { get; }

        public TestDialog? Open() => Manager.ShowDialog<TestDialog>(DialogType.RateUs);

        public List<string> Listen()
        {
            List<string> heard = [];
            Manager.OnDialogOpenStart += dialog =>
            {
                heard.Add("start");
                dialog.OnOpenStart += _ => heard.Add("open start");
                dialog.OnOpen += _ => heard.Add("opened");
                dialog.OnCloseStart += _ => heard.Add("close start");
                dialog.OnClose += _ => heard.Add("closed");
            };
            Manager.OnDialogOpen += _ => heard.Add("open");
            Manager.OnDialogCloseStart += _ => heard.Add("closing");
            Manager.OnDialogClose += _ => heard.Add("close");
            Manager.OnAllDialogsClosed += () => heard.Add("all closed");
            return heard;
        }

        public void Dispose() => Manager.Release();
    }

    private sealed class TestDialog : BaseDialogController
    {
        public TestDialog() => Add(new Node { Traits = { new SimpleFadeDialogElementAnimation { AnimationDurationScaler = ShowSeconds } } });

        public static HostLocal<string> Fault { get; } = new();

        public override object GetKey() => DialogType.RateUs;

        public override void InitializePoolItem()
        {
            base.InitializePoolItem();
            FailAt("taken");
        }

        public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
        {
            base.ShowDialog(onShowComplete);
            FailAt("shown");
        }

        public void FailAt(string moment)
        {
            if (Fault.Value == moment)
            {
                throw new InvalidOperationException(moment);
            }
        }
    }
}
