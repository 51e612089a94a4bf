namespace Norvale.GameLogicModules;

/// <summary>What a new player sees of the wheel only once.</summary>
public sealed class WheelOfFortuneTutorialData
{
    /// <summary>Where the next spins land: indices of slots.</summary>
    public List<int> TutorialRewardsForFirstRecoveryCycle = [];

    public int TutorialRewardsForFirstRecoveryCycleCountOnStart;

    public bool ShowedTutorialIconFlyAnimationOnMainScreen;

    public bool DialogShowedFirstTimeTutorialStep;

    public static WheelOfFortuneTutorialData For(IEnumerable<int> slots)
    {
        List<int> list = [.. slots];
        return new WheelOfFortuneTutorialData
        {
            TutorialRewardsForFirstRecoveryCycle = list,
            TutorialRewardsForFirstRecoveryCycleCountOnStart = list.Count,
        };
    }
}
