using Kiln;
using Norvale.Dialogs.WheelOfFortune;
using Norvale.Tests.Looks;
using Norvale.Tests.Scenes;

namespace Norvale.Tests.Dialogs;

public sealed class WheelOfFortuneDialogTests
{
    [Fact]
    public void Look()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        game.Host.Save("/tmp/f-main.png");
        Assert.Empty(ScreenFaults.Find(game.Host));
        WheelOfFortuneDialogController dialog = StartedGame.Dialogs.ShowWheelOfFortuneDialog()!;
        game.Host.StepFor(1.5f);
        game.Host.Save("/tmp/f-wheel.png");
        Assert.Empty(ScreenFaults.Find(game.Host));
        game.Host.Tap(dialog.Find<WheelOfFortuneDialogView>()!.SpinFreeButton);
        for (int i = 0; i < 8; i++)
        {
            game.Host.StepFor(0.8f);
            game.Host.Save($"/tmp/f-spin{i}.png");
        }
    }
}
