namespace Norvale.Tutorials;

/// <summary>Who moves to whom while a tutorial shows.</summary>
public enum TypeParent
{
    Default = 0,

    /// <summary>The element comes before the darkened screen; nothing else can be touched.</summary>
    ViewToTutorial = 1,

    /// <summary>The parts go along with the element.</summary>
    TutorialToView = 2,
}
