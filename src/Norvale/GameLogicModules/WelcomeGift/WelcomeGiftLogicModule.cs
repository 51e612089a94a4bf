using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>Gives the player a few hints and coins, once, right before one level.</summary>
public sealed class WelcomeGiftLogicModule : IGameLogicModule
{
    private readonly WelcomeGiftLogicModuleData _data = new();

    public WelcomeGiftSettings Settings => GameSettings.Instance.WelcomeGiftSettings;

    public bool IsDialogAvailable =>
        Settings.Enabled
        && GameLevelData.Current.ChaptersUnlockedLevelId == Settings.ShowWelcomeGiftLevel
        && !_data.IsWelcomeGiftShown;

    public Task Initialize() => Task.CompletedTask;

    public Task FinalInitialize() => Task.CompletedTask;

    /// <summary>Once, however often it is asked for.</summary>
    /// <param name="rewards">What the player was shown, when that is no longer configured.</param>
    public void GiveGift(List<StoreContainer>? rewards = null)
    {
        if (!_data.IsWelcomeGiftShown)
        {
            _data.IsWelcomeGiftShown = true;
            PlayerInventory.Instance.StoreItemsToInventory(rewards ?? Settings.Rewards, "dialog_welcome_gift", "gifts", "gifts_on_common_level", silence: true);
        }
    }
}
