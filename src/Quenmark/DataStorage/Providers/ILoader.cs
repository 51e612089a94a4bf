/*
 * Separates loading from asking for its outcome; IsLoaded can hold after a logged error too,
 * depending on the implementation.
 */
namespace Quenmark.DataStorage.Providers;

public interface ILoader
{
    void Load();

    bool IsLoaded();
}
