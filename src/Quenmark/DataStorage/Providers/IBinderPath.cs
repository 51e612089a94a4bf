/*
 * Lets an object receive its path after construction; it has to be bound before the path is used.
 */
namespace Quenmark.DataStorage.Providers;

public interface IBinderPath
{
    void BindPath(string path);
}
