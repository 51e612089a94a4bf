using Kiln;

namespace Norvale.Modules;

/// <summary>Knows the node that it sits on by its own class, or another trait there.</summary>
public abstract class BaseComponent<T> : Trait where T : class
{
    public T Component => field ??= Node.Get<T>() ?? throw new InvalidOperationException($"{Node} is no {typeof(T).Name} and has none.");
}
