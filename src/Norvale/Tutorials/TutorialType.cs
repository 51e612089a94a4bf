namespace Norvale.Tutorials;

/// <summary>What a tutorial can point at. Member names are part of stored keys.</summary>
public enum TutorialType
{
    None = 0,
    TutorialBlockScreen = 1,
    PlayButton = 2,
    BonusWordsButton = 3,
    LampHintButton = 4,
    FingerHintButton = 5,
    FingerHintUsing = 6,
    DeadlineLampHintButton = 7,
    DeadlineFingerHintButton = 8,
    GameScreenRewardedButton = 9,
    DeadlineRewardedCoinsButton = 10,
    WheelOfFortuneFreeSpinButton = 11,
    Parachute = 12,
    PlaneHintButton = 13,
    DeadlinePlaneHintButton = 14,
    DeadlineRewardCellButton = 15,
}
