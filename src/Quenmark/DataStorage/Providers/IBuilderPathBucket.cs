/*
 * Turns the id of a bucket into the path of its file.
 */
namespace Quenmark.DataStorage.Providers;

public interface IBuilderPathBucket
{
    string BuildPath(string id);
}
