/*
 * Lets differing conditions be asked the same yes-or-no question.
 */
namespace Norvale.RemoteConfig;

public interface IAnalyticsCombinedEventConditionComponent : ISettingsComponent
{
    bool IsConditionCompleted();
}
