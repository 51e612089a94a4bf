/*
 * Pairs the pool of tutorial parts with its settings: factories for the parts and a filter for
 * their common base type.
 */
using Norvale.Tutorials;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends the parts of tutorials by their <see cref="CombineType"/>.</summary>
public sealed class TutorialPool : BaseEntityPool<TutorialPool, CombineView, TutorialPoolSettings>;

public sealed class TutorialPoolSettings : BasePoolSettings
{
    /// <summary>
    /// BackgroundCombineView is supplied twice, by its constructor and by MakeBlockScreen, which is
    /// passed as a method and not called here.
    /// </summary>
    public TutorialPoolSettings() => Items =
    [
        static () => new TutorialView(),
        static () => new BackgroundCombineView(),
        BackgroundCombineView.MakeBlockScreen,
        static () => new HandPointerCombineView(),
        static () => new HandClickCombineView(),
        static () => new ButtonCombineView(),
        static () => new MessageCombineView(),
    ];

    public override bool AssetFilter(BasePoolItem asset) => asset is CombineView;
}
