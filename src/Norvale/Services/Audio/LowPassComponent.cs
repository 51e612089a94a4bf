using Kiln;
using Norvale.Dialogs;

namespace Norvale.Services.Audio;

/// <summary>Muffles the music while its dialog is open.</summary>
public sealed class LowPassComponent : Trait
{
    public const float MuffledHz = 215, OpenHz = 22000;

    private const float DurationShowHide = 0.3f;

    private static SoundGroup Music => AudioController.Instance.MusicGroup;

    public Tween Show() => FadeTo(MuffledHz);

    /// <summary>As long as another dialog muffles the music, it stays so.</summary>
    public Tween Hide()
    {
        bool isStillMuffled = !DialogsManager.IsNull
            && DialogsManager.Instance.ActiveDialogs.Any(dialog => dialog.IsDialogOpen && dialog.LowPassComponent is { } other && other != this);
        return FadeTo(isStillMuffled ? MuffledHz : OpenHz);
    }

    private static Tween FadeTo(float hertz)
    {
        Tween.CompleteAll(Music);
        return Music.TweenTo(SoundGroup.TweenableLowPass, hertz, DurationShowHide, Ease.Linear);
    }
}
