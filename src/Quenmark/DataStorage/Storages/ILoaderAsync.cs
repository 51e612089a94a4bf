namespace Quenmark.DataStorage.Storages;

public interface ILoaderAsync
{
    Task<ResponseLoader> Load();

    bool IsLoaded();

    void Clear();
}

/// <summary>How a load went.</summary>
public readonly record struct ResponseLoader(bool Status, Exception? Exception);
