using QuenMark.Utils.Pool;

namespace Norvale.Screens;

/// <summary>A letter of the game screen. Its key is a <see cref="GameCharacter"/>.</summary>
public abstract class GameCharacterPoolItem : BasePoolItem;
