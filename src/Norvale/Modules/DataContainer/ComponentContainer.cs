/*
 * Keeps objects in one list per type, in the order they were added. Calls go through
 * GetContainerByType, which finds or creates the list for the type asked for.
 */
namespace Norvale.Modules.DataContainer;

/// <summary>A bag of objects, asked for by their type.</summary>
public sealed class ComponentContainer
{
    /// <summary>
    /// The key is the type argument of the call, not the object's own type: what is added as a base
    /// type is not found under the derived one.
    /// </summary>
    private readonly Dictionary<Type, IContainerComponents> _components = [];

    public void AddComponent<T>(T component) where T : class => GetContainerByType<T>().Add(component);

    /// <summary>The first one stays in the bag.</summary>
    public T? GetComponent<T>() where T : class => GetContainerByType<T>().Get();

    /// <summary>Takes the first one out.</summary>
    public T? RemoveComponent<T>() where T : class => GetContainerByType<T>().RemoveFirst();

    public int GetComponentCount<T>() where T : class => GetContainerByType<T>().GetComponentsCount();

    public bool HasComponent<T>() where T : class => GetContainerByType<T>().HasComponents();

    public void ClearComponents<T>() where T : class => GetContainerByType<T>().Clear();

    /// <summary>
    /// Even a mere question such as HasComponent leaves an empty list behind for its type.
    /// </summary>
    public ContainerComponents<T> GetContainerByType<T>() where T : class
    {
        if (!_components.TryGetValue(typeof(T), out IContainerComponents? components))
        {
            _components[typeof(T)] = components = new ContainerComponents<T>();
        }
        // The cast holds because entries are made only above, each under the type that its list is
        // made for.
        return (ContainerComponents<T>)components;
    }

    public sealed class ContainerComponents<T> : IContainerComponents where T : class
    {
        private readonly List<T> _components = [];

        public void Add(T component) => _components.Add(component);

        /// <summary>
        /// Takes out the first equal object, and does nothing if there is none.
        /// </summary>
        public void Remove(T component) => _components.Remove(component);

        public T? Get() => _components.FirstOrDefault();

        /// <summary>
        /// Hands out the list itself, so changes to it change the bag.
        /// </summary>
        public List<T> GetComponents() => _components;

        public bool HasComponents() => _components.Count > 0;

        public void Clear() => _components.Clear();

        /// <summary>
        /// Gives null when the list is empty.
        /// </summary>
        public T? RemoveFirst()
        {
            T? first = Get();
            // Min makes the count 0 for an empty list, where removing one would throw.
            _components.RemoveRange(0, Math.Min(1, _components.Count));
            return first;
        }

        public int GetComponentsCount() => _components.Count;
    }
}
