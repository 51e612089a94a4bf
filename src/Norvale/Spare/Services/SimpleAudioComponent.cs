using Kiln;

namespace Norvale.Services.Audio;

/// <summary>Gives a node its sound; a button plays it when it is clicked.</summary>
public sealed class SimpleAudioComponent(AudioActionType audioType) : Trait
{
    public AudioActionType AudioType { get; set; } = audioType;

    public bool AutoSubscribeOnButtonClick { get; init; } = true;

    public void Play() => AudioController.Instance.PlayAudioAction(AudioType);

    protected override void OnCreated()
    {
        if (AutoSubscribeOnButtonClick)
        {
            ((Button)Node).Clicked += Play;
        }
    }
}
