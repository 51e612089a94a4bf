/*
 * Lets SingletonCollector deactivate and release singletons of different types through one list.
 */
namespace QuenMark.Utils;

public interface ISingleton
{
    void Deactivate();

    void Release();
}
