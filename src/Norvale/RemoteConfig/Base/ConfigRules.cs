using System.Collections;
using System.Collections.Concurrent;
using System.ComponentModel.DataAnnotations;
using System.Reflection;
using Newtonsoft.Json;
using Norvale.Data;
using Quenmark.UserSegmentation;

namespace Norvale.RemoteConfig;

/// <summary>
/// What every configuration must hold to, whatever way it came: no entry is empty, a reward has a kind and an amount, no time
/// leaves the calendar, and each field keeps its own <see cref="ConfigRuleAttribute"/> and <see cref="RangeAttribute"/>. One that
/// does not would fail much later, in front of the player.
/// </summary>
internal static class ConfigRules
{
    /// <summary>More of anything is a slip, and sums of it would leave the numbers.</summary>
    public const int MostItems = 1_000_000;

    /// <summary>A hundred years, which people write for "never". More is a slip, like a date in place of a number, and dates end somewhere.</summary>
    public const int MostDays = 36_525;

    /// <summary>The rows or columns of a crossword. Ours have 9; among more than these no letter can be read.</summary>
    public const int MostRows = 40;

    private static readonly Assembly[] OwnAssemblies = [typeof(ConfigRules).Assembly, typeof(SegmentGroup).Assembly];

    private static readonly ConcurrentDictionary<Type, Field[]> Fields = new();

    public static void Check(object config, List<string> errors) => Check(config, config.GetType().Name, isOff: false, errors);

    /// <param name="isOff">Nobody will see it, so it may lack its rewards.</param>
    private static void Check(object value, string path, bool isOff, List<string> errors)
    {
        switch (value)
        {
            case string:
                break;
            case TimeSpan { TotalDays: < -MostDays or > MostDays } time:
                errors.Add($"{path} is too long a time: {time.TotalDays:F0} days.");
                break;
            case Enum choice when !Enum.IsDefined(choice.GetType(), choice):
                errors.Add($"{path} knows no {choice}.");
                break;
            case IDictionary map:
                foreach (DictionaryEntry entry in map)
                {
                    CheckEntry(entry.Value, $"{path}.{entry.Key}", isOff, errors);
                }
                break;
            case IList list:
                for (int i = 0; i < list.Count; i++)
                {
                    CheckEntry(list[i], $"{path}[{i}]", isOff, errors);
                }
                break;
            default:
                if (!isOff && value is StoreContainer reward
                    && (reward.Type == PlayerItem.None || !Enum.IsDefined(reward.Type) || reward.Amount is < 1 or > MostItems))
                {
                    errors.Add($"{path} is no reward: {reward.Amount} of {reward.Type}.");
                }
                CheckFields(value, path, isOff, errors);
                break;
        }
    }

    private static void CheckEntry(object? entry, string path, bool isOff, List<string> errors)
    {
        if (entry is null)
        {
            errors.Add($"{path} is empty.");
        }
        else
        {
            Check(entry, path, isOff, errors);
        }
    }

    private static void CheckFields(object record, string path, bool isOff, List<string> errors)
    {
        Field[] fields = Fields.GetOrAdd(record.GetType(), static type => [.. FindFields(type)]);
        isOff |= fields.Any(field => field.Member.Name == "Enabled" && field.Get(record) is false);
        foreach (Field field in fields)
        {
            object? value = field.Get(record);
            string fieldPath = $"{path}.{field.Member.Name}";
            foreach (ConfigRuleAttribute rule in field.Rules)
            {
                errors.AddRange(EntriesOf(value).Select(entry => rule.FindProblem(entry, field.IsRequired)).OfType<string>().Select(problem => $"{problem} {fieldPath}"));
            }
            // A field that was left out is 0.
            if (!isOff && field.Range is { } range && value is int or float or double && Convert.ToDouble(value) is not 0 and var number
                && (number < Convert.ToDouble(range.Minimum) || number > Convert.ToDouble(range.Maximum)))
            {
                errors.Add($"{fieldPath} must lie between {range.Minimum} and {range.Maximum}, not be {value}.");
            }
            if (value is not null)
            {
                Check(value, fieldPath, isOff, errors);
            }
        }
    }

    private static IEnumerable<object?> EntriesOf(object? value) => value switch
    {
        IDictionary map => map.Values.Cast<object?>(),
        IList list => list.Cast<object?>(),
        _ => [value],
    };

    private static IEnumerable<Field> FindFields(Type type) =>
        !OwnAssemblies.Contains(type.Assembly)
            ? []
            : type.GetMembers(BindingFlags.Public | BindingFlags.Instance)
                .Where(static member => member.GetCustomAttribute<JsonIgnoreAttribute>() is null)
                .Select(static member => new Field(
                    member,
                    [.. member.GetCustomAttributes<ConfigRuleAttribute>()],
                    member.GetCustomAttribute<RangeAttribute>(),
                    member.GetCustomAttribute<RequiredAttribute>() is not null))
                .Where(static field => field.Rules.Length > 0 || field.Range is not null || field.Member.Name == "Enabled" || MayHoldRules(field.Type));

    private static bool MayHoldRules(Type? type) =>
        type is not null && (type == typeof(TimeSpan) || type.IsEnum || typeof(ICollection).IsAssignableFrom(type) || (!type.IsValueType && OwnAssemblies.Contains(type.Assembly)));

    private readonly record struct Field(MemberInfo Member, ConfigRuleAttribute[] Rules, RangeAttribute? Range, bool IsRequired)
    {
        public Type? Type => Member switch
        {
            FieldInfo plain => plain.FieldType,
            PropertyInfo { CanRead: true, CanWrite: true } property when property.GetIndexParameters().Length == 0 => property.PropertyType,
            _ => null,
        };

        public object? Get(object record) => Member is FieldInfo plain ? plain.GetValue(record) : ((PropertyInfo)Member).GetValue(record);
    }
}
