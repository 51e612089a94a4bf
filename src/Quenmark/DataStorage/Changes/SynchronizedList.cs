/*
 * Wraps a list and takes one private lock around each read or write of its items. Single calls are
 * therefore atomic, but a sequence is not: between reading Count and using an index, another
 * thread may remove the item. CopyList gives a snapshot that can be walked without the lock.
 */
using System.Collections;

namespace Quenmark.DataStorage.Changes;

/// <summary>A list that several threads may use. Walk a copy of it: the walk itself is not protected.</summary>
public sealed class SynchronizedList<T>(IList<T> items) : IList<T>, IReadOnlyList<T>
{
    /// <summary>
    /// The given list is wrapped, not copied. Code that keeps a reference to it and changes it
    /// directly bypasses the lock.
    /// </summary>
    private readonly IList<T> _list = items ?? throw new ArgumentNullException(nameof(items));
    private readonly Lock _root = new();

    public SynchronizedList() : this([])
    {
    }

    public int Count
    {
        get
        {
            lock (_root)
            {
                return _list.Count;
            }
        }
    }

    public bool IsReadOnly => _list.IsReadOnly;

    /// <summary>
    /// The index is checked by the wrapped list inside the lock, so an index that has gone stale
    /// throws.
    /// </summary>
    public T this[int index]
    {
        get
        {
            lock (_root)
            {
                return _list[index];
            }
        }
        set
        {
            lock (_root)
            {
                _list[index] = value;
            }
        }
    }

    public int IndexOf(T item)
    {
        lock (_root)
        {
            return _list.IndexOf(item);
        }
    }

    public void Insert(int index, T item)
    {
        lock (_root)
        {
            _list.Insert(index, item);
        }
    }

    public void RemoveAt(int index)
    {
        lock (_root)
        {
            _list.RemoveAt(index);
        }
    }

    public void Add(T item)
    {
        lock (_root)
        {
            _list.Add(item);
        }
    }

    public void Clear()
    {
        lock (_root)
        {
            _list.Clear();
        }
    }

    public bool Contains(T item)
    {
        lock (_root)
        {
            return _list.Contains(item);
        }
    }

    public void CopyTo(T[] array, int arrayIndex)
    {
        lock (_root)
        {
            _list.CopyTo(array, arrayIndex);
        }
    }

    public bool Remove(T item)
    {
        lock (_root)
        {
            return _list.Remove(item);
        }
    }

    /// <summary>
    /// The new list belongs to the caller, and later changes don't reach it. The items themselves
    /// are shared.
    /// </summary>
    public List<T> CopyList()
    {
        lock (_root)
        {
            return [.. _list];
        }
    }

    /// <summary>Into a list that is emptied first.</summary>
    public void CopyList(List<T> buffer)
    {
        // The lock guards only the source. The buffer must not be in use by another thread
        // meanwhile.
        lock (_root)
        {
            buffer.Clear();
            buffer.AddRange(_list);
        }
    }

    public IEnumerator<T> GetEnumerator()
    {
        // The lock is released once the enumerator exists, before the first item is read. With a
        // List inside, a change during the walk makes the next step throw.
        lock (_root)
        {
            return _list.GetEnumerator();
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
