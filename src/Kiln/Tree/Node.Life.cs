namespace Kiln;

// When the node starts, stops and ends, with all below it.
public partial class Node
{
    private bool _active = true;

    /// <summary>Its own switch. <see cref="Lifecycle.IsLive"/> tells whether everything above is on too.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
            {
                return;
            }
            _active = value;
            ParentLooksDifferent();
            RefreshLife();
        }
    }

    /// <summary>The stage it is live on.</summary>
    internal Stage? Stage { get; private set; }

    /// <summary>Ends the node and all below it for good. To use it again later, switch it off instead.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }
        ParentLooksDifferent();
        MarkDestroyed();
        _parent?._children.Remove(this);
        _parent = null;
        RefreshLife();
        TellDestroyed();
    }

    internal void Refresh(Trait trait)
    {
        if (Stage is not null && trait is { Enabled: true, IsDestroyed: false })
        {
            Stage.Host.Lives.Enter(trait);
        }
        else if (trait.IsLive)
        {
            Host.Current.Lives.Leave(trait);
        }
    }

    /// <summary>First of all, so that no callback can put any of it anywhere else.</summary>
    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (Node child in _children)
        {
            child.MarkDestroyed();
        }
    }

    private void TellDestroyed()
    {
        foreach (Node child in _children.ToArray())
        {
            child.TellDestroyed();
        }
        foreach (Trait trait in _traits.ToArray())
        {
            Host.Current.Lives.End(trait);
        }
        Host.Current.Lives.End(this);
    }

    private protected void RefreshLife()
    {
        Stage? above = _parent is null ? this as Stage : _parent.Stage;
        Stage? stage = _active ? above : null;
        if (stage == Stage)
        {
            return;
        }
        if (stage is not null)
        {
            Stage = stage;
            stage.Sort(this);
            stage.Host.Lives.Enter(this);
            RefreshTraits();
            RefreshChildren();
        }
        else
        {
            Stage left = Stage!;
            Stage = null;
            RefreshChildren();
            RefreshTraits();
            left.Sort(this);
            // One of them may have switched it on again.
            if (Stage is null)
            {
                left.Host.Lives.Leave(this);
            }
        }
    }

    // Copies, because the callbacks may add, move and destroy neighbours. Each looks at its own state, so it does not
    // matter where it is by then; and what is new has been refreshed when it was added.
    private void RefreshChildren()
    {
        foreach (Node child in _children.ToArray())
        {
            child.RefreshLife();
        }
    }

    private void RefreshTraits()
    {
        foreach (Trait trait in _traits.ToArray())
        {
            Refresh(trait);
        }
    }
}
