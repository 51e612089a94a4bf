using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.Storage;
using Quenmark.DataStorage.Converters;
using Quenmark.DataStorage.Files;

namespace Quenmark.DataStorage.Providers;

/// <summary>Has everything that a provider of bucket files would need. As bucket documents have no file format yet, it gives none.</summary>
public sealed class FactoryProviderFile : IFactoryProviderFile
{
    private readonly IFactoryStorageFileText _factoryStorageFileText;
    private readonly IFactoryContainerBackups _factoryContainerBackups;
    private readonly IInternalLogger _logger;
    private readonly IConverterStorageData _converterStorageData;

    public FactoryProviderFile(
        IFactoryStorageFileText factoryStorageFileText,
        IConverterStorageData converterStorageData,
        IFactoryContainerBackups factoryContainerBackups,
        IInternalLogger logger) =>
        (_factoryStorageFileText, _converterStorageData, _factoryContainerBackups, _logger) =
        (factoryStorageFileText, converterStorageData, factoryContainerBackups, logger);

    public IStringsStreamFileProvider? Create(string pathMain, string fileId) => null;
}
