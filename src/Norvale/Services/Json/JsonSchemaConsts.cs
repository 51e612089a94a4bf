/*
 * Keeps the names of the schema formats in one place.
 */
namespace Norvale.Services.Json;

public static class JsonSchemaConsts
{
    public static class Format
    {
        public const string TimeSpan = "time-span";
        public const string LocaleContainer = "locale-container";
    }
}
