/*
 * Lets each subclass name the type of row that it describes.
 */
namespace Norvale.Dialogs.ForDevs;

/// <summary>Describes one row.</summary>
public abstract class UIElementRootConfig
{
    public abstract UIElementRootType GetElementRootType();
}
