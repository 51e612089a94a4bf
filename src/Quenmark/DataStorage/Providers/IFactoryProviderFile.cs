/*
 * Creates the line stream of a file; null is a valid answer, so callers must be ready for it.
 */
using Quenmark.BiAnalytics.Storage;

namespace Quenmark.DataStorage.Providers;

public interface IFactoryProviderFile
{
    IStringsStreamFileProvider? Create(string pathMain, string fileId);
}
