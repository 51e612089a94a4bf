/*
 * Creates storages for states of one type, so that users need not know which implementation they
 * get.
 */
namespace Quenmark.DataStorage.States;

public interface IFactoryStorageStates<T>
{
    IStorageStates<T> CreateStateContainer();
}
