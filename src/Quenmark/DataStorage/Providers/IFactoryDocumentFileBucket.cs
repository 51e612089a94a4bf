namespace Quenmark.DataStorage.Providers;

public interface IFactoryDocumentFileBucket<T>
{
    /// <param name="index">Counts from 1.</param>
    T Create(int index);
}
