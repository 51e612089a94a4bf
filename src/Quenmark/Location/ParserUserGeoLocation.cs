/*
 * Turns the server's text into a place through the serializer. Malformed JSON is logged and gives
 * null, just as the text "null" does, while "{}" gives a place whose IsEmpty is true.
 */
using Kiln;
using Newtonsoft.Json;
using Quenmark.Serialization;

namespace Quenmark.Location;

public sealed class ParserUserGeoLocation(ISerializer serializer) : IParserUserGeoLocation
{
    public IModelUserGeoLocation? Parse(string text)
    {
        try
        {
            return serializer.Deserialize<ModelUserGeoLocation?>(text, null);
        }
        catch (JsonException failure)
        {
            Host.Current.Log.Write(failure);
            return null;
        }
    }
}
