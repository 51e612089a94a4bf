namespace Ads.Interfaces;

/// <summary>What goes to the networks with every ad.</summary>
public interface IAdExtraDataProvider
{
    void SetExtraData(string key, string value);

    bool ContainsExtraData(string key);

    void RemoveExtraData(string key);

    /// <summary>All of it as one text.</summary>
    string GetExtraData();
}
