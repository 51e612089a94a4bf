/*
 * Ties a switch to one sound group and its icon. ReInit brings in the stored state and the
 * callback of the owner; after that, a click plays its sound, sets icon and group through Apply,
 * and then passes the new state to the callback, which can store it.
 */
using Kiln;
using Norvale.Looks;
using Norvale.Services.Audio;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>Switches a group of sounds on and off.</summary>
public sealed class AudioSettingSwitcher : SettingRow
{
    private const float IconSize = 44;

    private readonly SoundGroup _audioMixerGroup;
    private readonly Switch _switch;
    private readonly string _onIcon, _offIcon;
    private Action<bool>? _onStateChange;

    /// <param name="icon">Ends in "-on" and "-off".</param>
    public AudioSettingSwitcher(string icon, string nameKey, SoundGroup audioMixerGroup) : this(icon, nameKey, audioMixerGroup, new Switch())
    {
    }

    /// <summary>
    /// Exists so that the same Switch can go to the base row and into the field; the public
    /// constructor makes it.
    /// </summary>
    private AudioSettingSwitcher(string icon, string nameKey, SoundGroup audioMixerGroup, Switch control) : base($"{icon}-on", nameKey, control)
    {
        (_onIcon, _offIcon, _audioMixerGroup, _switch) = ($"{icon}-on", $"{icon}-off", audioMixerGroup, control);
        _switch.Changed += OnClick;
    }

    /// <summary>Shows a state, and sets the sounds to it without telling anybody.</summary>
    public void ReInit(bool state, Action<bool> changeState)
    {
        _switch.IsOn = state;
        // Replaces the earlier callback, so showing the dialog again does not report a click
        // twice.
        _onStateChange = changeState;
        Apply(state);
    }

    private void OnClick(bool state)
    {
        AudioController.Instance.PlayAudioAction(AudioActionType.SettingsSwitch);
        Apply(state);
        _onStateChange?.Invoke(state);
    }

    private void Apply(bool state)
    {
        Icon.Art = Assets.Icon(state ? _onIcon : _offIcon, IconSize);
        _audioMixerGroup.OnOff(state);
    }
}
