/*
 * Collects the types in the assembly of GameSettings for which the serializing attribute is found,
 * and writes C# for two dictionaries, from name to type and back. The table is built anew on each
 * read, for writing as well as for its text.
 */
using Norvale.Generated.Settings;
using Norvale.RemoteConfig;

namespace Norvale.Content.Tables;

/// <summary>Enters every settings component under its name.</summary>
public static class SettingsComponentMapGenerator
{
    public static void GenerateSettingsComponentMap() => Table.Write();

    public static string GetActualSettingsComponentMap() => Table.Text;

    private static TableFile Table
    {
        get
        {
            (string Name, Type Type)[] components = [..
                from type in typeof(GameSettings).Assembly.GetTypes()
                let attribute = SettingsComponentSerializingAttribute.Of(type)
                where attribute is not null
                orderby attribute.ComponentName
                select (attribute.ComponentName, type)];
            // NameTypeMap must stay above TypeNameMap, because static fields are initialized in
            // the order of the text and the second is made from the first. If two components share
            // a name, the later entry replaces the earlier in both maps.
            return new TableFile(nameof(SettingsComponentTypesStaticMap), components.Select(static component => component.Type),
            [
                "\t\tpublic static readonly IReadOnlyDictionary<string, Type> NameTypeMap = new Dictionary<string, Type>",
                "\t\t{",
                .. components.Select(static component => $"\t\t\t[\"{component.Name}\"] = typeof({component.Type.Name}),"),
                "\t\t};",
                "",
                "\t\tpublic static readonly IReadOnlyDictionary<Type, string> TypeNameMap = NameTypeMap.ToDictionary(pair => pair.Value, pair => pair.Key);",
            ]);
        }
    }
}
