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
        EnumsArray = new T[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            T value = EnumsArray[i] = Enum.Parse<T>(names[i]);
            Names[value] = names[i];
            Values[names[i]] = value;
            ValuesByLowerName[names[i].ToLowerInvariant()] = value;
        }
    }

    /// <summary>One entry for each name, the smallest value first.</summary>
    public static T[] EnumsArray { get; }

    /// <summary>Looks them up now instead of at the first question.</summary>
    public static void ParseEnum()
    {
        // Whatever is called first, the constructor above has run.
    }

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
