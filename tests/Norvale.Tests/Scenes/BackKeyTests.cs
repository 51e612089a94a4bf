/*
 * Checks who gets the back key, a dialog or the scene, and how long open dialogs muffle the music.
 * The constructor puts the real router, dialogs and audio on the stage beside a scene that counts
 * its back calls. Open and Press then drive the host forward, because dialogs and keys take effect
 * as it steps.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.Scenes;
using Norvale.Screens;
using Norvale.Services.Audio;
using Norvale.Services.Pools;
using QuenMark.Utils;

namespace Norvale.Tests;

public sealed class BackKeyTests : IDisposable
{
    private readonly ConfiguredGame _game = new();
    private readonly ScreensRouter _router = new() { ScreenTemplates = [] };
    /// <summary>
    /// Two dialogs are enough: RateUs yields to the back key, Shop does not.
    /// </summary>
    private readonly DialogsManager _dialogs = new(new DialogPool
    {
        PoolSettings = new DialogPoolSettings { Items = [static () => new Friendly(), static () => new Stubborn()] },
    });

    private readonly AudioController _audio = new();
    private readonly TestScene _scene = new();

    public BackKeyTests()
    {
        foreach (Node system in new Node[] { new GlobalChapterBackgroundView(), new ChaptersDataProvider(), _audio, _dialogs, _router, _scene })
        {
            _game.Host.Stage.Add(system);
        }
        _game.Host.StepUntil(new TextureHandler().Setup());
        // false sorts before true, so the chapter background is set up last although it was added
        // first. The other systems keep their order.
        foreach (ISystem system in _game.Host.Stage.FindAll<ISystem>().OrderBy(static system => system is GlobalChapterBackgroundView))
        {
            _game.Host.StepUntil(system.Setup());
        }
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ReachesTheScreenWhenItIsReady()
    {
        Press();
        Assert.Equal(0, _scene.Backs);
        _router.IsScreenReady = true;
        Press();
        Assert.Equal(1, _scene.Backs);
    }

    [Theory]
    [InlineData(DialogType.RateUs, false)]
    [InlineData(DialogType.Shop, true)]
    public void IsTakenByADialogAlsoByOneThatStays(DialogType type, bool stays)
    {
        _router.IsScreenReady = true;
        BaseDialogController dialog = Open(type);
        Press();
        // The scene must get nothing in either case: a dialog that refuses to close still uses up
        // the key.
        Assert.Equal((stays, 0), (dialog.IsDialogOpen, _scene.Backs));
    }

    [Fact]
    public void TheMusicIsMuffledAsLongAsADialogIsOpen()
    {
        Open(DialogType.Shop);
        Assert.Equal(LowPassComponent.MuffledHz, _audio.MusicGroup.LowPass);
        // Closing the upper dialog must not open the filter, since the shop below still needs it.
        Open(DialogType.RateUs).CloseDialog();
        _game.Host.StepFor(1);
        Assert.Equal(LowPassComponent.MuffledHz, _audio.MusicGroup.LowPass);
        // The shop is active again. CloseDialog closes it although it is not cancelable, as that
        // holds back the key alone.
        _dialogs.GetCurrentActiveDialog()!.CloseDialog();
        _game.Host.StepFor(1);
        Assert.Equal(LowPassComponent.OpenHz, _audio.MusicGroup.LowPass);
    }

    private BaseDialogController Open(DialogType type)
    {
        BaseDialogController dialog = _dialogs.ShowDialog<BaseDialogController>(type)!;
        _game.Host.StepFor(1);
        return dialog;
    }

    private void Press()
    {
        // Posting just queues the key; the step after it delivers it.
        _game.Host.Keyboard.Post(Key.Back);
        _game.Host.Step();
    }

    private sealed class TestScene : BaseSceneController
    {
        public int Backs { get; private set; }

        public override Task Setup() => Task.CompletedTask;

        protected override void OnCloseScene() => Backs++;
    }

    private class Friendly : BaseDialogController
    {
        /// <summary>
        /// Stubborn inherits this constructor, so both dialogs muffle the music.
        /// </summary>
        public Friendly() => Traits.Add(new LowPassComponent());

        public override object GetKey() => DialogType.RateUs;
    }

    private sealed class Stubborn : Friendly
    {
        public override object GetKey() => DialogType.Shop;

        public override bool IsCancelable() => false;
    }
}
