/*
 * Lets an object receive its id after construction; it has to be bound before the id is used.
 */
namespace Quenmark.DataStorage.Providers;

public interface IBinderId
{
    void BindId(string id);
}
