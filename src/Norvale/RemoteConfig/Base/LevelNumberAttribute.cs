namespace Norvale.RemoteConfig;

/// <summary>For a field of a settings class itself: a file gives the level's number, from 1, and the game keeps its id, from 0.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LevelNumberAttribute : Attribute;
