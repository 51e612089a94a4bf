using Kiln;

namespace QuenMark.Utils;

public static class EnumExtensions
{
    public static List<T> GetAllEnums<T>() where T : struct, Enum => [.. EnumExtensions<T>.EnumsArray];

    /// <summary>A text that names nothing is logged and gives the value 0.</summary>
    public static T GetEnumValue<T>(this string text) where T : struct, Enum
    {
        if (Enum.TryParse(text, out T value))
        {
            return value;
        }
        Host.Current.Log.Write($"Enum parse error\nvalue = {text}\nenumType = {typeof(T).FullName}", LogKind.Error);
        return default;
    }
}
