namespace Kiln;

/// <summary>A touch area that takes typed text while it has the focus of the keyboard.</summary>
public abstract class TypingArea : TouchArea
{
    protected internal abstract void OnFocusGained();

    protected internal abstract void OnFocusLost();

    protected internal abstract void OnKey(Key key, bool selects);

    protected internal abstract void OnText(string text);
}
