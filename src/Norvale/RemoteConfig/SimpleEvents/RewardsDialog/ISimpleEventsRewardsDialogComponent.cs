/*
 * Marks the components that SimpleEventInfo accepts for its rewards dialog.
 */
namespace Norvale.RemoteConfig;

public interface ISimpleEventsRewardsDialogComponent : ISettingsComponent;
