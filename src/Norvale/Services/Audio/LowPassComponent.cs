using Kiln;
using Norvale.Dialogs;

namespace Norvale.Services.Audio;

/// <summary>Muffles the music while its dialog is open.</summary>
public sealed class LowPassComponent : Trait
{
    public const float MuffledHz = 215, OpenHz = 22000;

    private const float DurationShowHide = 0.3f;

    private float? _previousHzValue;

    private static SoundGroup Music => AudioController.Instance.MusicGroup;

    public Tween Show()
    {
        Tween.CompleteAll(Music);
        if (!DialogsManager.IsNull && DialogsManager.Instance.ActiveDialogs.Count > 0)
        {
            _previousHzValue = Music.LowPass;
        }
        return FadeTo(MuffledHz);
    }

    /// <summary>Back to what was heard before, so that a dialog below keeps its muffled music.</summary>
    public Tween Hide()
    {
        Tween.CompleteAll(Music);
        float target = _previousHzValue ?? OpenHz;
        _previousHzValue = null;
        return FadeTo(target);
    }

    private static Tween FadeTo(float hertz) => Music.TweenTo(SoundGroup.TweenableLowPass, hertz, DurationShowHide, Ease.Linear);
}
