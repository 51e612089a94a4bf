/*
 * Lets a caller start loading and query it through one type.
 */
namespace QuenMark.Utils.WebFileLoader;

public interface IWebFileLoader
{
    bool IsLoaded();

    void Load();
}
