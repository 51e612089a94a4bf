using System.Collections;
using System.Reflection;

namespace Norvale.Content.Tables;

/// <summary>Finds the ways from a settings class to what it holds.</summary>
public static class ClassChainsHelper
{
    private static readonly string[] Platform = ["System", "Kiln", "SkiaSharp", "Newtonsoft"];

    /// <summary>Adds a chain for each way that ends below the type.</summary>
    /// <param name="attributeTypesToSkip">Types and fields that carry one of these are left out.</param>
    /// <returns>Whether there was anything to follow.</returns>
    public static bool TryIterateFields(
        Type type, Type? parentType, List<FieldInfo> chain, List<List<FieldInfo>> chains, params Type[] attributeTypesToSkip)
    {
        if (type.IsEnum || IsOfPlatform(type) || type == parentType || Skips(type))
        {
            return false;
        }
        FieldInfo[] fields = [.. type.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field => !Skips(field))];
        foreach (FieldInfo field in fields)
        {
            List<FieldInfo> longer = [.. chain, field];
            if (!TryIterateFields(GetAllTypes(field.FieldType)[^1], type, longer, chains, attributeTypesToSkip))
            {
                chains.Add(longer);
            }
        }
        return fields.Length > 0;

        bool Skips(MemberInfo member) => attributeTypesToSkip.Any(attribute => member.IsDefined(attribute, inherit: true));
    }

    /// <summary>The type and what it is a list or a map of.</summary>
    public static List<Type> GetAllTypes(Type type) => [type, .. type.GetGenericArguments()];

    /// <summary>An interface comes before those that it extends.</summary>
    public static Type? GetFirstImplementedInterface(Type type)
    {
        Type[] all = type.GetInterfaces();
        return all.Where(one => !all.Any(other => other != one && one.IsAssignableFrom(other))).MinBy(static one => one.FullName, StringComparer.Ordinal);
    }

    public static bool IsIterableFieldInfo(FieldInfo field) => field.FieldType.IsAssignableTo(typeof(IList)) || IsMap(field);

    /// <summary>What leads from the field to its items.</summary>
    public static string FindAddPathToIterableFieldInfo(FieldInfo field) => IsMap(field) ? "Values." : "";

    private static bool IsMap(FieldInfo field) => field.FieldType.IsAssignableTo(typeof(IDictionary));

    private static bool IsOfPlatform(Type type) => (type.IsGenericType ? type.GetGenericArguments() : [type])
        .Any(static one => Platform.Any(name => one.Namespace?.StartsWith(name, StringComparison.Ordinal) == true));
}
