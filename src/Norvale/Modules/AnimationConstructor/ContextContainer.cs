using Norvale.Modules.DataContainer;

namespace Norvale.Modules.AnimationConstructor;

/// <summary>
/// What an animation is told when it is built. A single value of a type serves every step that asks for it; of several,
/// each step gets the next.
/// </summary>
public sealed class ContextContainer
{
    private readonly ComponentContainer _container = new();

    public ContextContainer Add<T>(T value) where T : class
    {
        _container.AddComponent(value);
        return this;
    }

    public T? PopComponent<T>() where T : class =>
        _container.GetComponentCount<T>() == 1 ? _container.GetComponent<T>() : _container.RemoveComponent<T>();

    public T PopOrDefault<T>(T defaultValue) where T : class => PopComponent<T>() ?? defaultValue;
}
