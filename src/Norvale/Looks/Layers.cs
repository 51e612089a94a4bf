namespace Norvale.Looks;

/// <summary>What lies above the screens, from below upwards.</summary>
public static class Layers
{
    public const int FlyingLetters = 5;
    public const int Dialogs = 10;
    public const int ItemFlights = 20;
}
