/*
 * Places a bucket under pathRoot; by the rule of Path.Combine, a rooted id replaces pathRoot
 * altogether.
 */
namespace Quenmark.DataStorage.Providers;

public sealed class BuilderPathBucket(string pathRoot) : IBuilderPathBucket
{
    public string BuildPath(string id) => Path.Combine(pathRoot, id);
}
