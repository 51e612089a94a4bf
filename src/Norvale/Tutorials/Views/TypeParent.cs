namespace Norvale.Tutorials;

/// <summary>How elements and parts move together while a tutorial shows.</summary>
public enum TypeParent
{
    Default = 0,

    /// <summary>The element moves in front of the darkened screen; nothing else can be touched.</summary>
    ViewToTutorial = 1,

    /// <summary>The parts follow the element.</summary>
    TutorialToView = 2,
}
