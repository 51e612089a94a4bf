/*
 * Gives level tutorials a common life: each must say how it starts, while releasing and forgetting
 * saved data do nothing unless overridden.
 */
namespace Norvale.Screens;

/// <summary>Leads the player through one level.</summary>
public abstract class BaseLevelTutorialProcessor(GameScreenController gameScreenController)
{
    protected GameScreenController GameScreenController { get; } = gameScreenController;

    public abstract void Activate();

    public virtual void Release()
    {
    }

    public virtual void ResetSavedDataOnLevelComplete()
    {
    }
}
