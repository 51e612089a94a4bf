using System.Collections;
using System.Collections.Concurrent;
using System.ComponentModel.DataAnnotations;
using System.Reflection;
using Newtonsoft.Json;
using Norvale.Data;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>A text, or texts, that <see cref="StringExtensions.ToColor"/> must be able to read.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ColorTextAttribute : Attribute;

/// <summary>
/// What every configuration must hold to, whatever way it came: a reward has a kind and an amount, the text of a colour is one.
/// One that does not would fail much later, in front of the player.
/// </summary>
internal static class ConfigRules
{
    /// <summary>More of anything is a slip, and sums of it would leave the numbers.</summary>
    public const int MostItems = 1_000_000;

    private static readonly ConcurrentDictionary<Type, Field[]> Fields = new();

    public static void Check(object config, List<string> errors) => Check(config, config.GetType().Name, isOff: false, errors);

    /// <param name="isOff">Nobody will see it, so it may lack its rewards.</param>
    private static void Check(object? value, string path, bool isOff, List<string> errors)
    {
        switch (value)
        {
            case StoreContainer reward:
                if (!isOff && (reward.Type == PlayerItem.None || !Enum.IsDefined(reward.Type) || reward.Amount is < 1 or > MostItems))
                {
                    errors.Add($"{path} is no reward: {reward.Amount} of {reward.Type}.");
                }
                break;
            case IDictionary map:
                foreach (DictionaryEntry entry in map)
                {
                    Check(entry.Value, $"{path}.{entry.Key}", isOff, errors);
                }
                break;
            case IList list:
                for (int i = 0; i < list.Count; i++)
                {
                    Check(list[i], $"{path}[{i}]", isOff, errors);
                }
                break;
            case not null:
                CheckFields(value, path, isOff, errors);
                break;
        }
    }

    private static void CheckFields(object record, string path, bool isOff, List<string> errors)
    {
        Field[] fields = Fields.GetOrAdd(record.GetType(), static type => [.. FindFields(type)]);
        isOff |= fields.Any(field => field.Member.Name == "Enabled" && field.Get(record) is false);
        foreach (Field field in fields)
        {
            object? value = field.Get(record);
            if (field.IsColor)
            {
                errors.AddRange(TextsOf(value)
                    .Where(text => string.IsNullOrEmpty(text) ? field.IsRequired : !text.IsColor())
                    .Select(text => $"'{text}' is no color. {path}.{field.Member.Name}"));
            }
            else
            {
                Check(value, $"{path}.{field.Member.Name}", isOff, errors);
            }
        }
    }

    private static IEnumerable<string?> TextsOf(object? value) => value switch
    {
        IDictionary map => map.Values.Cast<string?>(),
        _ => [(string?)value],
    };

    private static IEnumerable<Field> FindFields(Type type) =>
        type.Namespace != typeof(ConfigRules).Namespace
            ? []
            : type.GetMembers(BindingFlags.Public | BindingFlags.Instance)
                .Where(static member => member.GetCustomAttribute<JsonIgnoreAttribute>() is null)
                .Select(static member => new Field(member, member.GetCustomAttribute<ColorTextAttribute>() is not null, member.GetCustomAttribute<RequiredAttribute>() is not null))
                .Where(static field => field.IsColor || field.Member.Name == "Enabled" || MayHoldRules(field.Type));

    private static bool MayHoldRules(Type? type) =>
        type is not null && type != typeof(string) && (type.IsGenericType
            ? type.GenericTypeArguments.Any(MayHoldRules) || MayHoldRules(type.BaseType)
            : type is { IsValueType: false, Namespace: { } space } && space == typeof(ConfigRules).Namespace);

    private readonly record struct Field(MemberInfo Member, bool IsColor, bool IsRequired)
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
