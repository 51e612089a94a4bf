namespace Norvale.RemoteConfig;

public interface IValidatableConfig : IInitializable
{
    /// <summary>Never fails: what is wrong stands in the list, which the next check uses again.</summary>
    Task<(bool IsValid, List<string> Errors)> IsConfigValid(string newConfigData);
}
