/*
 * Performs the web call; its caller checks Result before parsing Text.
 */
namespace Quenmark.Location;

public interface IServiceLoadWebRequest
{
    Task<ResponseLoadLocation> Load(IConfigUserGeoRequest config);
}
