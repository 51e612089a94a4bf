using System.Collections;

namespace Quenmark.DataStorage.Changes;

/// <summary>A set that several threads may use. The walk over it is not protected.</summary>
public sealed class SynchronizedHashSet<T>(HashSet<T> items) : ICollection<T>, IReadOnlyCollection<T>
{
    private readonly HashSet<T> _set = items ?? throw new ArgumentNullException(nameof(items));
    private readonly Lock _root = new();

    public SynchronizedHashSet() : this([])
    {
    }

    public int Count
    {
        get
        {
            lock (_root)
            {
                return _set.Count;
            }
        }
    }

    public bool IsReadOnly => false;

    public void Add(T item)
    {
        lock (_root)
        {
            _set.Add(item);
        }
    }

    public void AddRange(IEnumerable<T> elements)
    {
        lock (_root)
        {
            _set.UnionWith(elements);
        }
    }

    public void Clear()
    {
        lock (_root)
        {
            _set.Clear();
        }
    }

    public bool Contains(T item)
    {
        lock (_root)
        {
            return _set.Contains(item);
        }
    }

    public void CopyTo(T[] array, int arrayIndex)
    {
        lock (_root)
        {
            _set.CopyTo(array, arrayIndex);
        }
    }

    public bool Remove(T item)
    {
        lock (_root)
        {
            return _set.Remove(item);
        }
    }

    /// <summary>Empties the set and gives what was in it, in one step: what others add meanwhile is in one or the other.</summary>
    public T[] TakeAll()
    {
        lock (_root)
        {
            T[] all = [.. _set];
            _set.Clear();
            return all;
        }
    }

    public IEnumerator<T> GetEnumerator()
    {
        lock (_root)
        {
            return _set.GetEnumerator();
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
