/*
 * Checks that a HeaderView shows just those of its three buttons that the topmost dialog names, or
 * the screen when no dialog is open. After a dialog opens or closes, the test steps the host
 * before it reads Active again.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class HeaderTests
{
    [Fact]
    public async Task ShowsWhatTheTopmostDialogOrTheScreenNames()
    {
        using StartedGame game = StartedGame.AtLevel(40);
        PushButton back = Buttons.Small("back"), words = Buttons.Small("dictionary"), settings = Buttons.Small("settings");
        HeaderView header = new(
            back.Add(new ButtonBackHeaderElement()), words.Add(new ButtonDictionaryHeaderElement()), settings.Add(new ButtonSettingsHeaderElement()))
        {
            Layer = Layers.SidePanels,
        };
        // The tap on this button needs a place of its own, apart from the two that are not moved.
        words.Position = new Vector2(100, 0);
        game.Host.Stage.Add(header);
        await header.Setup();
        Assert.Equal([false, false, false], Shown());

        StartedGame.Dialogs.ShowLanguageDialog();
        game.Host.StepFor(1);
        Assert.Equal([false, false, true], Shown());
        StartedGame.Dialogs.CloseLastActiveDialog();
        game.Host.StepFor(1);
        Assert.Equal([false, true, true], Shown());
        game.Host.Tap(words);
        game.Host.StepFor(1);
        Assert.Equal("DictionaryDialogController", StartedGame.Dialogs.GetCurrentActiveDialog()?.GetType().Name);

        // The back button is asked for directly, so that it can be tapped while the dictionary
        // dialog is still open.
        header.UpdateElements(HeaderElementType.ButtonBack);
        game.Host.Tap(back);
        game.Host.StepFor(1);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        header.Release();

        bool[] Shown() => [back.Active, words.Active, settings.Active];
    }
}
