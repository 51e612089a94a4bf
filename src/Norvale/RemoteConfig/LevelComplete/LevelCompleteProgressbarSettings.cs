/*
 * Sets after how many levels a small gift comes and what it holds; each update also collects the
 * web files of these settings and starts loading them.
 */
using System.ComponentModel.DataAnnotations;
using Norvale.Data;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>A small gift every few levels.</summary>
[RemoteConfigSetting("nv_level_complete_progressbar_settings")]
public sealed class LevelCompleteProgressbarSettings : BaseRemoteConfigSettingsGeneric<LevelCompleteProgressbarSettings>
{
    [Required, Range(1, int.MaxValue)] public int LevelsCountToReceiveSmallGift;

    /// <summary>
    /// Until configuration replaces it, the gift has the coin stack picture and an empty list of
    /// rewards.
    /// </summary>
    [Required, HasWebFiles]
    public RewardItem SmallGift = new()
    {
        RewardView = new RewardIconInfo { Icon = new SpriteWebFile(RewardsViewsResourceData.DefaultRewardsNames.CoinsStack) },
    };

    protected override Task UpdateInternal()
    {
        // Nothing is awaited here, so the update may end before the pictures are loaded.
        this.CollectWebFilesAndStartLoad();
        return Task.CompletedTask;
    }
}
