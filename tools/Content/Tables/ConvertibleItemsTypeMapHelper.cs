/*
 * Reads by reflection which types the fields of the two converter tables are declared with, and
 * sorts them into maps from item to additional infos. FillTypeMaps adds to collections that the
 * caller owns, and CombineTypeMaps then merges the common map with that of one settings class.
 */
using System.Reflection;
using Norvale.Generated.Settings;

namespace Norvale.Content.Tables;

/// <summary>Tells what stands beside the items of each settings class and is converted with them.</summary>
public static class ConvertibleItemsTypeMapHelper
{
    /// <param name="commonMap">By type of item, for all settings classes.</param>
    /// <param name="uniqueMap">The same for single settings classes.</param>
    public static void FillTypeMaps(
        Dictionary<Type, List<Type>> commonMap, Dictionary<Type, Dictionary<Type, List<Type>>> uniqueMap, List<Type> mainTypes)
    {
        // Has to come first, as the cases below only accept items that are already in this list.
        // Each field's type needs a generic argument, or the index throws.
        mainTypes.AddRange(ArgumentsOfFields(typeof(ItemConvertersMap)).Select(static arguments => arguments[0]));
        foreach (Type[] arguments in ArgumentsOfFields(typeof(ItemAdditionalInfoConvertersMap)))
        {
            // Two arguments hold for all settings classes, three begin with the one they are for.
            // Other shapes and unknown items are passed over.
            switch (arguments)
            {
                case [Type item, Type info] when mainTypes.Contains(item):
                    Add(commonMap, item, info);
                    break;
                case [Type config, Type item, Type info] when mainTypes.Contains(item):
                    uniqueMap.TryAdd(config, []);
                    Add(uniqueMap[config], item, info);
                    break;
            }
        }
    }

    public static Dictionary<Type, List<Type>> CombineTypeMaps(
        Type settingsClass, Dictionary<Type, List<Type>> commonMap, Dictionary<Type, Dictionary<Type, List<Type>>> uniqueMap)
    {
        // Copies the lists too, or the infos added below would leak into the common map. With A:
        // [X] in common and A: [Y], B: [Z] for the class, the result is A: [X, Y], B: [Z].
        Dictionary<Type, List<Type>> combined = commonMap.ToDictionary(static pair => pair.Key, static pair => pair.Value.ToList());
        foreach ((Type item, List<Type> infos) in uniqueMap.GetValueOrDefault(settingsClass, []))
        {
            infos.ForEach(info => Add(combined, item, info));
        }
        return combined;
    }

    private static void Add(Dictionary<Type, List<Type>> map, Type item, Type info)
    {
        // Makes a list only for a new item. Infos that come twice stay twice.
        map.TryAdd(item, []);
        map[item].Add(info);
    }

    private static IEnumerable<Type[]> ArgumentsOfFields(Type table) =>
        table.GetFields(BindingFlags.Public | BindingFlags.Static).Select(static field => field.FieldType.GetGenericArguments());
}
