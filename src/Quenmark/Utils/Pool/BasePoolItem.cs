using Kiln;

namespace QuenMark.Utils.Pool;

/// <summary>A node that a pool lends out.</summary>
public abstract class BasePoolItem : Node
{
    /// <summary>How many the pool makes before the game begins.</summary>
    public int InitPoolSize { get; init; } = 1;

    /// <summary>The pool lends the same node every time, even while it is out.</summary>
    public virtual bool IsSingleInstance => false;

    /// <summary>A single instance that is nevertheless switched off when it comes back.</summary>
    public virtual bool NeedDeactivateSingleInstance => false;

    /// <summary>Lives for one frame when the pool is filled, so that its first showing does not have to wait for its start.</summary>
    public virtual bool NeedActivateOnInit => false;

    /// <summary>The key under which the pool finds it.</summary>
    public abstract object GetKey();

    public virtual int GetInitPoolSize() => InitPoolSize;

    /// <summary>Each time it is lent out, before it comes to its new parent.</summary>
    public virtual void InitializePoolItem()
    {
    }

    /// <summary>Each time it comes back, and before a single instance is lent out again.</summary>
    public virtual void ReleasePoolItem()
    {
    }

    /// <summary>Whether it is in the pool.</summary>
    internal bool IsFree { get; set; }
}
