using Kiln;
using Norvale.Dialogs;

namespace Norvale.Services.Audio;

/// <summary>Muffles the music while its dialog is open.</summary>
public sealed class LowPassComponent : Trait
{
    public const float MuffledHz = 215, OpenHz = 22000;

    private const float DurationShowHide = 0.3f;

    private static SoundGroup Music => AudioController.Instance.MusicGroup;

    public Tween Show() => FadeTo(MuffledHz, Ease.OutQuint);

    /// <summary>As long as another dialog muffles the music, it stays so.</summary>
    public Tween Hide()
    {
        bool isStillMuffled = !DialogsManager.IsNull
            && DialogsManager.Instance.ActiveDialogs.Any(dialog => dialog.IsDialogOpen && dialog.LowPassComponent is { } other && other != this);
        return FadeTo(isStillMuffled ? MuffledHz : OpenHz, Ease.InQuint);
    }

    /// <summary>
    /// Nothing may bang: most of what is heard lies in the lowest tenth of the way, so it goes slowly there, and a dialog that
    /// follows another goes on from where that one was.
    /// </summary>
    private static Tween FadeTo(float hertz, Ease ease)
    {
        Tween.KillAll(Music);
        return Music.TweenTo(SoundGroup.TweenableLowPass, hertz, DurationShowHide, ease);
    }
}
