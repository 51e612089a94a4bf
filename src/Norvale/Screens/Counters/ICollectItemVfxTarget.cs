namespace Norvale.Screens;

/// <summary>A counter that flying items land on.</summary>
public interface ICollectItemVfxTarget
{
    /// <summary>It tells how many have landed, not how many the player has.</summary>
    bool ShowsAmounts => false;

    /// <summary>Something has landed: show what the player has now.</summary>
    void OnItemCollected();

    /// <summary>The same, if the caller knows the exact number.</summary>
    void OnItemCollected(int count);

    /// <summary>Remembers what the player has, to count from there when it lands.</summary>
    void CacheCurrentPanelItemCount();
}
