using Kiln;
using Norvale.Services.Audio;

namespace Norvale.Screens;

/// <summary>It is heard when it comes and goes.</summary>
public class ConfiguredCrosswordMechanicsView(Art icon, float share) : BaseAnimCrosswordMechanicsView(icon, share)
{
    public AudioActionType ShowSound { get; init; } = AudioActionType.None;

    public AudioActionType HideSound { get; init; } = AudioActionType.None;

    public override Tween PlayCreateAnimation()
    {
        Tween create = base.PlayCreateAnimation();
        create.Started += () => AudioController.Instance.PlayAudioAction(ShowSound);
        return create;
    }

    public override Tween PlayHideAnimation()
    {
        Tween hide = base.PlayHideAnimation();
        hide.Started += () => AudioController.Instance.PlayAudioAction(HideSound);
        return hide;
    }
}
