namespace Quenmark.Location;

public interface IParserUserGeoLocation
{
    /// <summary>Null when the text tells no place.</summary>
    IModelUserGeoLocation? Parse(string text);
}
