/*
 * Lets a caller await an object's setup through one method.
 */
namespace Norvale.RemoteConfig;

public interface IInitializable
{
    Task Initialize();
}
