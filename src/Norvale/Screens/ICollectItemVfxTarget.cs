namespace Norvale.Screens;

/// <summary>A counter that flying items land on.</summary>
public interface ICollectItemVfxTarget
{
    /// <summary>Something has landed: show what the player has now.</summary>
    void OnItemCollected();

    /// <summary>Adds to what is shown.</summary>
    void OnItemCollected(int count);

    /// <summary>Remembers what the player has, to count from there when it lands.</summary>
    void CacheCurrentPanelItemCount();
}
