namespace Norvale.Services.Json;

/// <summary>Describes a type that has a JSON form of its own.</summary>
public interface IJsonSchemaProvider
{
    bool CanProvide(Type type);

    JsonSchema Provide();
}
