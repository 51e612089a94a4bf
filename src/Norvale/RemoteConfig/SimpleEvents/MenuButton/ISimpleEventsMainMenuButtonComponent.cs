/*
 * Marks the components that SimpleEventInfo accepts for its menu button.
 */
namespace Norvale.RemoteConfig;

public interface ISimpleEventsMainMenuButtonComponent : ISettingsComponent;
