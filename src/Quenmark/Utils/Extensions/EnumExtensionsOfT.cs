namespace QuenMark.Utils;

/// <summary>Names and values of one enumeration, looked up once.</summary>
public static class EnumExtensions<T> where T : struct, Enum
{
    private static readonly Dictionary<T, string> Names = [];
    private static readonly Dictionary<string, T> Values = [];
    private static readonly Dictionary<string, T> ValuesByLowerName = [];

    static EnumExtensions()
    {
        string[] names = Enum.GetNames<T>();
        EnumsArray = Array.ConvertAll(names, Enum.Parse<T>);
        foreach ((string name, T value) in names.Zip(EnumsArray))
        {
            Names[value] = name;
            Values[name] = value;
            ValuesByLowerName[name.ToLowerInvariant()] = value;
        }
    }

    /// <summary>One entry for each name, the smallest value first.</summary>
    public static T[] EnumsArray { get; }

    public static string ToString(T value) => Names[value];

    public static bool HasEnumType(string name) => Values.ContainsKey(name);

    public static T GetEnumType(string name) => Values[name];

    /// <summary>The key must be in lower case already.</summary>
    public static bool HasEnumTypeLowerKey(string key) => ValuesByLowerName.ContainsKey(key);

    public static T GetEnumTypeLowerKey(string key) => ValuesByLowerName[key];

    /// <summary>Reads names between semicolons and leaves out what is none.</summary>
    public static List<T> StringToEnumTypeList(string? text) =>
        (text ?? "").Split(';').Where(Values.ContainsKey).Select(name => Values[name]).ToList();
}
