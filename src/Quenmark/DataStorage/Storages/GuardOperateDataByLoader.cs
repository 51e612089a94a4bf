namespace Quenmark.DataStorage.Storages;

/// <summary>Opens when the data is there.</summary>
public sealed class GuardOperateDataByLoader(ILoaderAsync loaderAsync) : IGuardOperateData
{
    private readonly ILoaderAsync _loaderAsync = loaderAsync ?? throw new ArgumentNullException(nameof(loaderAsync));

    public bool CanOperateRead() => _loaderAsync.IsLoaded();

    public bool CanOperateWrite() => _loaderAsync.IsLoaded();
}
