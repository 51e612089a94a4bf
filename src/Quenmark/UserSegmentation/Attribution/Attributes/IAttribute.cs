using Quenmark.UserSegmentation.Data.Storage;

namespace Quenmark.UserSegmentation.Attribution.Attributes;

/// <summary>One named fact about the player.</summary>
public interface IAttribute
{
    /// <summary>Puts it under a parent, whose key becomes the beginning of its own.</summary>
    void Combine(string key);

    /// <summary>Reads what was stored; from now on every change is stored there.</summary>
    void Initialize(IDataService dataService);

    /// <summary>The child of that name, or the attribute itself when it has no children.</summary>
    T Get<T>(string childName);
}
