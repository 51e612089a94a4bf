namespace Norvale.Modules.AnimationConstructor;

/// <summary>Where a step stands in its sequence.</summary>
/// <param name="InsertTime">Seconds, for a step that is inserted.</param>
public sealed record SettingsAnimation(AnimationAppendType AnimationAppendType = AnimationAppendType.Append, float InsertTime = 0);
