namespace Quenmark.DataStorage.Converters;

/// <summary>Goes from stored text to objects and back.</summary>
public interface IConverterStorageData
{
    TSave? Parse<TSave>(string? text) where TSave : class;

    string? Serialize<TSave>(TSave? value) where TSave : class;
}
