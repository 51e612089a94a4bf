namespace Quenmark.DataStorage.Storages;

public interface IFactoryStorage
{
    IStorage Create(string id);
}
