using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>A reward as the picture that its configuration names.</summary>
public abstract class RewardViewBase : UIItemBase
{
    protected Picture RewardIcon { get; } = new() { Fit = PictureFit.Inside };

    public virtual void UpdateRewardIcon(RewardIconInfo iconInfo) => RewardIcon.Art = iconInfo.Icon.Value;
}
