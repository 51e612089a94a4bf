namespace Norvale.Data;

/// <summary>
/// What a player can own. The numbers are stored and stand in configuration. Search the source, the assets and the tools for
/// "Plane" to see every place that a new hint needs.
/// </summary>
public enum PlayerItem
{
    None = 0,
    Coins = 1,
    Lamp = 3,
    Finger = 4,
    Mile = 5,
    NoAds = 6,
    Parachute = 7,
    Plane = 8,
}
