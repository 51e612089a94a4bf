/*
 * A square button with a gear that opens the settings dialog and plays the click sound; it wires
 * its own click, so a screen only has to add it.
 */
using Norvale.Looks;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

/// <summary>The gear in the corner of both screens.</summary>
public sealed class SettingsButtonView : PushButton
{
    private const float Width = 72;

    public SettingsButtonView() : base(Tone.Paper, new(Width), Theme.SmallRadius, 6)
    {
        Content.Padding = default;
        Icon = new(Assets.Icon("settings", Width * 0.6f));
        Clicked += OnSettingsClick;
    }

    private static void OnSettingsClick()
    {
        DialogsManager.Instance.ShowSettingsDialog();
        AudioController.Instance.PlayAudioAction(AudioActionType.GameplayClick);
    }
}
