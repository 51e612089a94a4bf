/*
 * Ties a look to component type T, by which the surrounding button finds it.
 */
using Norvale.RemoteConfig;

namespace Norvale.Screens;

public abstract class SimpleEventsMainMenuButtonViewBaseGeneric<T> : SimpleEventsMainMenuButtonViewBase where T : ISimpleEventsMainMenuButtonComponent
{
    public sealed override Type GetMainMenuButtonComponentType() => typeof(T);
}
