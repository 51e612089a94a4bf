using Kiln;
using QuenMark.Utils;

namespace Norvale.GameLogicModules;

/// <summary>Holds the modules and starts them in their order, twice: with the services, and right before the first screen.</summary>
public sealed class GameLogic : BaseSystem<GameLogic>
{
    private readonly IReadOnlyList<IGameLogicModule> _modules;

    public GameLogic() => _modules = [Chapters, LevelCompleteProgressbar, BonusWords, WelcomeGift, NoAdsPromo, WheelOfFortune, SimpleEvents];

    public ChaptersLogicModule Chapters { get; } = new();

    public LevelCompleteProgressbarLogicModule LevelCompleteProgressbar { get; } = new();

    public BonusWordsLogicModule BonusWords { get; } = new();

    public WelcomeGiftLogicModule WelcomeGift { get; } = new();

    public NoAdsPromoLogicModule NoAdsPromo { get; } = new();

    public WheelOfFortuneLogicModule WheelOfFortune { get; } = new();

    public SimpleEventsLogicModule SimpleEvents { get; } = new();

    public override async Task Setup()
    {
        await base.Setup();
        await Initialize();
    }

    public Task Initialize() => ForEach(static module => module.Initialize());

    public Task FinalInitialize() => ForEach(static module => module.FinalInitialize());

    /// <summary>An event or a wheel that cannot begin does not keep the player from the levels.</summary>
    private async Task ForEach(Func<IGameLogicModule, Task> begin)
    {
        foreach (IGameLogicModule module in _modules)
        {
            try
            {
                await begin(module);
            }
            catch (Exception failure)
            {
                Host.Current.Failed(failure);
            }
        }
    }
}
