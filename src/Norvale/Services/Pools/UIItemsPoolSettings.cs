/*
 * Configures the pool of interface parts with factories and a filter for their common base type.
 */
using Norvale.Dialogs;
using Norvale.Screens;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class UIItemsPoolSettings : BasePoolSettings
{
    /// <summary>
    /// Items are keyed by their runtime type unless they override GetPoolItemId, so each factory
    /// supplies a different class.
    /// </summary>
    public UIItemsPoolSettings() => Items =
    [
        static () => new ChanceItemView(),
        static () => new CharacterMessageTutorialView(),
        static () => new HintsItemPanelView(),
        static () => new HintDeltaItemPanelView(),
        static () => new MilesItemPanelView(),
        static () => new PlayerItemView(),
        static () => new SimpleEventsChainOfTilesRewardView(),
        static () => new WelcomeGiftItemView(),
    ];

    public override bool AssetFilter(BasePoolItem asset) => asset is UIItemBase;
}
