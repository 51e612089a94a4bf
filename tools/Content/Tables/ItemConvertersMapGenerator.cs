/*
 * Searches the assembly of GameSettings for concrete classes that implement a converter interface,
 * and turns each into a line of C# that declares a static field. Make does this for both tables,
 * and anew whenever one of the two properties is read. ConvertibleItemsTypeMapHelper later reads
 * the generic arguments of these fields, so their declared type carries meaning.
 */
using Norvale.Generated.Settings;
using Norvale.RemoteConfig;

namespace Norvale.Content.Tables;

/// <summary>Makes one converter of each kind, in a field that is named after what it converts.</summary>
public static class ItemConvertersMapGenerator
{
    public static void GenerateItemsConvertersMap()
    {
        Converters.Write();
        AdditionalInfoConverters.Write();
    }

    public static string GetActualItemConvertersMap() => Converters.Text;

    public static string GetActualItemAdditionalInfoConvertersMap() => AdditionalInfoConverters.Text;

    /// <summary>
    /// Through nameof, the table's class must already exist for this code to compile.
    /// </summary>
    private static TableFile Converters => Make(nameof(ItemConvertersMap), typeof(IItemConverter<>));

    private static TableFile AdditionalInfoConverters => Make(nameof(ItemAdditionalInfoConvertersMap), typeof(IItemAdditionalInfoConverter<,>));

    /// <summary>
    /// The search accepts inherited interfaces, but the field gets the one that no other extends,
    /// which may have more arguments than the searched one.
    /// </summary>
    private static TableFile Make(string className, Type searched)
    {
        (Type Class, Type Interface)[] converters = [..
            from type in typeof(GameSettings).Assembly.GetTypes()
            where type is { IsClass: true, IsAbstract: false }
                && type.GetInterfaces().Any(one => one.IsGenericType && one.GetGenericTypeDefinition() == searched)
            orderby type.Name
            select (type, ClassChainsHelper.GetFirstImplementedInterface(type))];
        return new TableFile(className, converters.SelectMany(static converter => new[] { converter.Class, converter.Interface }), converters.Select(
            static converter => $"\t\tpublic static readonly {TableFile.NameOf(converter.Interface)} {FieldNameOf(converter.Interface)} = new {converter.Class.Name}();"));
    }

    /// <summary>The generic arguments, then theirs.</summary>
    private static string FieldNameOf(Type type)
    {
        Type[] arguments = type.GetGenericArguments();
        // Arguments A<B> and C<D> come in the order A, C, B, D; deeper ones are left out. Equal
        // names would clash within the table.
        return string.Join("_", arguments.Concat(arguments.SelectMany(static argument => argument.GetGenericArguments())).Select(TableFile.SimpleNameOf));
    }
}
