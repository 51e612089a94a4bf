/*
 * Gives access to one document by its collection and id.
 */
namespace Platform.Cloud;

public interface ICloudDatabase
{
    ICloudDocument GetDocument(string collection, string id);
}
