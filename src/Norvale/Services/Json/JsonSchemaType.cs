/*
 * Names the JSON kinds a schema can demand; `Number` also admits integers, while `Integer` refuses
 * floats.
 */
namespace Norvale.Services.Json;

public enum JsonSchemaType
{
    Object,
    Array,
    String,
    Integer,
    Number,
    Boolean,
}
