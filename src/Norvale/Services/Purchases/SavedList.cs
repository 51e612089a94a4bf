namespace Norvale.Services.Purchases;

/// <summary>How lists are stored.</summary>
public sealed class SavedList<T>
{
    public List<T> List = [];
}
