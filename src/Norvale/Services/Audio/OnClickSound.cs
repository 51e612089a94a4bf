using Kiln;

namespace Norvale.Services.Audio;

/// <summary>Makes every click on a button heard.</summary>
public sealed class OnClickSound(AudioActionType audioActionType) : Trait
{
    /// <summary>For buttons of all kinds: a click is heard once, by this sound or by the one that its listeners play.</summary>
    public static void Around(Action click, AudioActionType audioActionType)
    {
        if (AudioController.IsNull)
        {
            click();
        }
        else
        {
            AudioController.Instance.PlayClick(audioActionType, click);
        }
    }

    protected override void OnCreated() => ((Button)Node).Clicked += () => AudioController.Instance.PlayAudioAction(audioActionType);
}
