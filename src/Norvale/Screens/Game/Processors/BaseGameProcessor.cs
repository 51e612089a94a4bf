using Norvale.Data;

namespace Norvale.Screens;

/// <summary>A rule that watches how the player does on a level, and reacts. It lives from one showing of the level to the next.</summary>
public abstract class BaseGameProcessor(GameScreenController gameController)
{
    protected GameScreenController GameController { get; } = gameController;

    /// <summary>In each frame.</summary>
    public virtual void Update(float seconds)
    {
    }

    /// <summary>The level is prepared but still covered.</summary>
    public virtual void OnStartGameScreenShow()
    {
    }

    public virtual void OnGameScreenShown()
    {
    }

    public virtual void OnGameScreenClosed()
    {
    }

    public virtual void OnHintClick(PlayerItem hint)
    {
    }

    public virtual void OnShuffleAlphabet()
    {
    }

    /// <summary>A traced word has been judged.</summary>
    public virtual void OnWordSelected(string word, SelectWordResult result)
    {
    }

    /// <summary>A traced word has completed others that cross it.</summary>
    public virtual void OnDependentWordsAccepted(int count)
    {
    }

    /// <summary>A hint has opened the last letter of words.</summary>
    public virtual void OnWordsAcceptedFromHint(int count)
    {
    }

    public virtual void OnLevelComplete()
    {
    }
}
