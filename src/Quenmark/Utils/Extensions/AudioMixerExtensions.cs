/*
 * Switches a sound group through its volume: 0 for on, SoundGroup.Silence for off.
 */
using Kiln;

namespace QuenMark.Utils;

public static class AudioMixerExtensions
{
    public static void OnOff(this SoundGroup group, bool isOn) => group.Volume = isOn ? 0 : SoundGroup.Silence;
}
