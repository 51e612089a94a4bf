namespace Norvale.Tutorials;

/// <summary>What a tutorial's view can be put together from.</summary>
public enum CombineType
{
    TutorialView = -1,
    None,
    Background,
    HandPointer,
    Message,
    BlockScreen,
    HandClick,
    Button,
}
