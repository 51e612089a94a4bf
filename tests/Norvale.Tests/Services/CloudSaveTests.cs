/*
 * Checks account linking, cloud saves, the counters of passed levels and the dialog that offers
 * the linking. One ScriptedCloudAccounts plays both the sign-in and the document store; its
 * Documents map a collection path and a document name, joined by a bar, to the stored JSON. Start
 * builds a manager on it, and the save provider is put on that manager. Answers may need frames,
 * so the tests step the host or use Finish before they look.
 */
using Extensions.Localization;
using Kiln;
using Newtonsoft.Json.Linq;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.Services.Firestore;
using Norvale.Services.Saves;
using Platform.Cloud;
using QuenMark.Firebase.Auth;

namespace Norvale.Tests;

public sealed class CloudSaveTests
{
    private readonly ScriptedCloudAccounts _cloud = new();

    private static CloudPlayerData Player => PlayerInventory.Instance.CloudPlayerData;

    [Fact]
    public void AnAccountIsLinkedOnceAndRemembered()
    {
        using StartedGame game = new();
        FirestoreManagerOriginal manager = Start();
        _cloud.SignOut(); // the cloud tells that nobody is there
        game.Host.Step(3);
        Assert.Equal(("somebody", false), (manager.AuthController.GetUserId, manager.IsAccountLinked));

        Task<bool> signIn = manager.SignIn();
        Assert.False(manager.SignIn().Result); // one at a time
        _cloud.Person.SetException(new InvalidOperationException("The person gave up."));
        game.Host.Step(3);
        // Giving up comes out as a false result, not as an exception, and leaves the id as it was.
        Assert.Equal((false, "somebody"), (signIn.Result, manager.AuthController.GetUserId));

        // A completion source can be completed once, so the second try needs a new one.
        _cloud.Person = new TaskCompletionSource<SignInAccount>();
        _cloud.Person.SetResult(new SignInAccount("person", "ann"));
        signIn = manager.SignIn();
        game.Host.Step(3);
        Assert.True(signIn.Result && manager.IsAccountLinked);
        // A second manager on the same cloud knows the account at once, without a frame or a
        // sign-in.
        Assert.Equal("ann", Start().AuthController.GetUserId);
    }

    [Fact]
    public void ProgressGoesToTheCloudAndBackButNeverShrinks()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(8));
        FirestoreSaveProvider provider = new(Start());
        _cloud.SignIn("ann");
        game.Host.Step(3);
        SaveManager saves = new() { ProgressProvider = provider };
        Player.Hints.SetHintCount(PlayerItem.Lamp, 5);
        Player.Coins.CoinsCount = 40;
        Assert.False(Run(saves.WriteProgress(force: false))); // it was never read
        Assert.True(Run(saves.WriteProgress(force: true)));
        Assert.Equal(7, (int)_cloud.Documents.Values.Single()["Progress"]!["Locales"]!["en"]!["Level"]!);

        Player.Hints.SetHintCount(PlayerItem.Lamp, 2);
        Player.Coins.CoinsCount = 90;
        StartedGame.BeAt(11);
        GameSaveData cloud = Run(provider.ReadGameProgress())!;
        Assert.Equal(cloud, SaveManager.CompareSave(cloud, new GameSaveData()));
        // The cloud holds level 7 and the device level 10, and the comparison gives back the save
        // that is further on.
        Assert.Equal(10, SaveManager.CompareSave(cloud, GameSaveData.TakeGameDataSnapshot()).LocaleProgresses[0].UnlockedLevelId);
        GameSaveData.ApplyGameDataSnapshot(cloud);
        // Hints and coins take the values of the cloud save, even down from 90 coins to 40, but
        // the unlocked level stays at 10 instead of falling to 7.
        Assert.Equal((5, 40), (Player.Hints.HintCount(PlayerItem.Lamp), Player.Coins.CoinsCount));
        Assert.Equal(10, GameLevelData.Current.TotalUnlockedLevelId);

        _cloud.Documents.Values.Single()["Hints"] = new JObject { ["Crowbar"] = 1 };
        // A save with a Crowbar among its hints is given up as a whole: the shared Empty comes
        // back, not a half-read save or an exception.
        Assert.Same(GameSaveData.Empty, Run(provider.ReadGameProgress()));

        T Run<T>(Task<T> task) => Finish(game.Host, task).Result;
    }

    [Fact]
    public void EachAccountHasASaveOfItsOwn()
    {
        using StartedGame game = new();
        FirestoreManagerOriginal manager = Start();
        FirestoreSaveProvider provider = new(manager);
        // Nobody is signed in yet, so starting and writing both answer false, and no document is
        // left behind.
        Assert.False(Finish(game.Host, provider.Initialize()).Result);
        Assert.False(Finish(game.Host, provider.WriteGameProgress(new GameSaveData())).Result);
        foreach (string name in (string[])["ann", "bob"])
        {
            _cloud.SignIn(name);
            game.Host.Step(3);
            // The code of the first letter serves as the amount, 97 for ann and 98 for bob, so
            // mixed-up documents would show.
            Assert.True(Finish(game.Host, provider.WriteGameProgress(new GameSaveData { CoinsCount = name[0] })).Result);
        }
        Assert.Equal([("users|ann", 'a'), ("users|bob", 'b')], _cloud.Documents.Select(static save => (save.Key, (char)(int)save.Value["Coins"]!)));

        _cloud.Documents["users|bob"]["Progress"]!["Locales"] = new JObject { ["en"] = null };
        Assert.Same(GameSaveData.Empty, Finish(game.Host, provider.ReadGameProgress()).Result);
    }

    [Fact]
    public void APassedLevelIsCountedOnOneShard()
    {
        using HeadlessHost host = new();
        QuenMark.Firebase.Firestore.FirestoreController cloud = new(_cloud);
        Assert.True(cloud.Initialize());
        FirestoreCounter counter = new(cloud);
        Finish(host, counter.Increment(Language.English, 12));
        // One pass has been counted, yet the answer is 3, so GetValue does not hand back the
        // stored number as it is.
        Assert.Equal(3, Finish(host, counter.GetValue(Language.English, 12)).Result);
        Finish(host, counter.Increment(Language.English, 12));
        // Both passes must have gone to the same document. Which shard that is stays open, as the
        // key is checked just up to counter_.
        KeyValuePair<string, JObject> shard = Assert.Single(_cloud.Documents);
        Assert.StartsWith("passed_levels/en/levels/level_12/counters|counter_", shard.Key);
        Assert.Equal(2, (int)shard.Value["Value"]!);

        Assert.True(Finish(host, counter.Set(Language.English, 13, 5)).IsFaulted); // there is nothing to correct
        _cloud.Documents["passed_levels/en/levels/level_13/counters|counter_0"] = new JObject { ["Value"] = 1 };
        Finish(host, counter.Set(Language.English, 13, 5));
        Assert.Equal(5, Finish(host, counter.GetDocument(Language.English, 13, 0)).Result.Value);
    }

    [Fact]
    public void AServiceThatMustBeAskedIsAskedInEveryFrame()
    {
        using HeadlessHost host = new();
        int asked = 0;
        AppleLoginManager.Instance.Bind(() => asked++);
        host.Step(3);
        Assert.InRange(asked, 2, 3);
    }

    [Fact]
    public void WithoutACloudTheDialogSaysSoAndStays()
    {
        using StartedGame game = new();
        SaveEnableDialogController dialog = StartedGame.Dialogs.ShowSaveEnableDialog(50, "menu")!;
        game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(game.Host));
        game.Host.Tap(dialog.FindAll<PushButton>()[^1]);
        game.Host.StepFor(0.5f);
        // This early close has no effect: the dialog is still open when the failure is told, and
        // the later call closes it.
        dialog.CloseDialog();
        game.Host.StepFor(1);
        Assert.Equal("Your account could not be linked", StartedGame.Dialogs.GetActiveSilentDialog<NotificationDialogController>()!.NotificationMessage);
        Assert.True(dialog.IsDialogOpen);
        dialog.CloseDialog();
        game.Host.StepFor(1);
        Assert.False(dialog.IsDialogOpen);
    }

    /// <summary>
    /// Waits for the end of the task without rethrowing, so a test can look at IsFaulted. A failure
    /// goes unnoticed here unless the caller reads Result or the state.
    /// </summary>
    private static T Finish<T>(HeadlessHost host, T task) where T : Task
    {
        host.StepUntil(() => task.IsCompleted);
        return task;
    }

    /// <summary>
    /// Setup is waited for without stepping the host, so it has to finish without a frame. The one
    /// cloud object fills three roles of the manager.
    /// </summary>
    private FirestoreManagerOriginal Start()
    {
        FirestoreManagerOriginal manager = new(_cloud, _cloud, _cloud);
        manager.Setup().Wait();
        manager.Initialize();
        return manager;
    }
}
