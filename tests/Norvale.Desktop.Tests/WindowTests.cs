using SkiaSharp;

namespace Norvale.Desktop.Tests;

public sealed class WindowTests
{
    [Fact]
    public void ThePlayerClicksAndTheGameAnswers()
    {
        using VirtualScreen screen = new();
        using RunningGame game = new(screen, "/tmp/x");
        SKColor before = default;
        game.WaitFor("the button", picture => (before = picture.GetPixel(360, 600)).Red > 200);
        screen.Do("mousemove 360 640 click 1");
        Assert.Equal(0, game.End());
    }
}
