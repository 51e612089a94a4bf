/*
 * Turns an event's map into JSON text by walking through it recursively. The overload for objects
 * picks the form by runtime type and calls the ones for maps, lists and text; maps and lists call
 * it again for their contents. All of them append to one shared builder, which each conversion
 * clears first. The data must not contain itself, because the recursion ends only at plain values.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;

namespace Quenmark.BiAnalytics.Records;

/// <summary>Writes maps and lists as JSON that is plain ASCII, without spaces or line breaks. Not thread-safe.</summary>
internal sealed class EventJsonConverter
{
    /// <summary>
    /// Printable ASCII without the quote and the backslash; any other letter is escaped.
    /// </summary>
    private static readonly SearchValues<char> PlainLetters =
        SearchValues.Create(" !#$%&'()*+,-./0123456789:;<=>?@ABCDEFGHIJKLMNOPQRSTUVWXYZ[]^_`abcdefghijklmnopqrstuvwxyz{|}~");

    private readonly StringBuilder _text = new();

    public string ConvertDataToJSon(Dictionary<string, object?> fullEventData)
    {
        _text.Clear();
        Write(fullEventData);
        return _text.ToString();
    }

    private void Write(object? value)
    {
        switch (value)
        {
            case null:
                _text.Append("null");
                break;
            // Must stay ahead of the list case, because a string is enumerable too and would come
            // out as a list of letters.
            case string text:
                Write(text);
                break;
            case bool isSo:
                _text.Append(isSo ? "true" : "false");
                break;
            case int or long or double or float or decimal or uint or ulong or short or ushort or byte or sbyte:
                // The invariant culture keeps the decimal point: 1,5 would read as two values in
                // JSON.
                _text.Append(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            // Also has to precede the list case. Only this map type is written as an object; maps
            // with other type arguments count as lists of pairs.
            case Dictionary<string, object?> map:
                Write(map);
                break;
            case IEnumerable list:
                Write(list);
                break;
            default:
                // Other types, such as enums and DateTime, become quoted text.
                Write(value.ToString() ?? "");
                break;
        }
    }

    private void Write(Dictionary<string, object?> map)
    {
        // Holds what goes before the next entry: the brace at first, then a comma. If it is still
        // the brace after the loop, nothing was written, and both braces are added at once.
        char before = '{';
        foreach ((string key, object? value) in map)
        {
            _text.Append(before);
            Write(key);
            _text.Append(':');
            Write(value);
            before = ',';
        }
        _text.Append(before == '{' ? "{}" : "}");
    }

    private void Write(IEnumerable list)
    {
        char before = '[';
        foreach (object? value in list)
        {
            _text.Append(before);
            Write(value);
            before = ',';
        }
        _text.Append(before == '[' ? "[]" : "]");
    }

    private void Write(ReadOnlySpan<char> text)
    {
        _text.Append('"');
        // Each round copies a run of plain letters, escapes the letter that ended it and goes on
        // after that. For a"b the first round writes a and \", and the second finds only plain
        // letters, writes b and stops.
        for (int plain; text.Length > 0; text = text[(plain + 1)..])
        {
            plain = text.IndexOfAnyExcept(PlainLetters);
            if (plain < 0)
            {
                _text.Append(text);
                break;
            }
            _text.Append(text[..plain]);
            WriteEscaped(text[plain]);
        }
        _text.Append('"');
    }

    private void WriteEscaped(char letter) => _ = letter switch
    {
        '"' => _text.Append("\\\""),
        '\\' => _text.Append(@"\\"),
        '\b' => _text.Append(@"\b"),
        '\f' => _text.Append(@"\f"),
        '\n' => _text.Append(@"\n"),
        '\r' => _text.Append(@"\r"),
        '\t' => _text.Append(@"\t"),
        _ => _text.Append(@"\u").Append(((int)letter).ToString("x4", CultureInfo.InvariantCulture)),
    };
}
