namespace Norvale.Screens;

/// <summary>The buttons of the header. A dialog names those that stay with it.</summary>
[Flags]
public enum HeaderElementType
{
    None = 0,
    ButtonBack = 1,
    ButtonDictionary = 2,
    ButtonCoinsView = 4,
    ButtonSettings = 8,
}
