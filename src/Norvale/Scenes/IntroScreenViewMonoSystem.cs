using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Keeps the first loading screen clear of notches, as soon as somebody can measure them.</summary>
public sealed class IntroScreenViewMonoSystem : BaseMonoSystem<IntroScreenViewMonoSystem>
{
    public required StretchRectTransformSafeAreaComponent SafeAreaComponent { get; init; }

    public override Task Setup()
    {
        SafeAreaComponent.Enabled = true;
        return base.Setup();
    }
}
