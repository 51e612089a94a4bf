/*
 * Tells effects apart; SimpleVfx hands its value out as the key from GetKey.
 */
namespace Norvale.Modules;

/// <summary>Every kind of pooled effect.</summary>
public enum VfxType
{
    None,
    GameHintLamp,
    GameHintFinger,
    GameCharacterFly,
    GameCharacterAccept,
    CollectItems,
    GameHintParachute,
    GameHintPlane,
    CollectSimpleEventsProgressElements = 100,
}
