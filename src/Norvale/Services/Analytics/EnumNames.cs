/*
 * Turns enumeration members into event texts through two tables for each enumeration type, built
 * together and afterwards only read. A value that is not in the tables gets its lower-cased
 * ToString text instead, without added underscores.
 */
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

/// <summary>Members of enumerations as events name them. Each text is made once.</summary>
internal static class EnumNames
{
    extension<T>(T member) where T : struct, Enum
    {
        /// <summary><c>HardLevel</c> gives <c>hardlevel</c>.</summary>
        public string ToLowerName() => Names<T>.Lower.GetValueOrDefault(member) ?? member.ToString().ToLowerInvariant();

        /// <summary><c>HardLevel</c> gives <c>hard_level</c>.</summary>
        public string ToSnakeName() => Names<T>.Snake.GetValueOrDefault(member) ?? member.ToString().ToLowerInvariant();
    }

    private static class Names<T> where T : struct, Enum
    {
        public static readonly Dictionary<T, string> Lower = Make(static name => name.ToLowerInvariant());
        public static readonly Dictionary<T, string> Snake = Make(static name => name.ToLower("_"));

        private static Dictionary<T, string> Make(Func<string, string> change)
        {
            Dictionary<T, string> names = [];
            foreach (T member in EnumExtensions<T>.EnumsArray)
            {
                // Members that share a number are equal keys. Assigning lets a repeat overwrite
                // the same entry, where Add would throw.
                names[member] = change(member.ToString());
            }
            return names;
        }
    }
}
