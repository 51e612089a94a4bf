namespace Kiln.Desktop;

/// <summary>The desktop cannot give what the game needs. The message says it in words that help a player.</summary>
public sealed class DesktopException(string message) : Exception(message);
