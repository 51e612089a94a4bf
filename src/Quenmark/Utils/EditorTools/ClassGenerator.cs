using System.Text;
using Kiln;

namespace QuenMark.Utils;

/// <summary>Writes the source text of a class.</summary>
/// <param name="metaData">What stands above everything else.</param>
/// <param name="getBody">Gives what stands in the class.</param>
public sealed class ClassGenerator(
    string metaData, string className, string namespaceName, string accessModifier, bool isStatic, Func<string?>? getBody)
{
    private readonly StringBuilder _text = new();

    /// <summary>Null, and a line in the log, when a name is missing.</summary>
    public string? Generate()
    {
        if (string.IsNullOrEmpty(namespaceName) || string.IsNullOrEmpty(className) || string.IsNullOrEmpty(accessModifier))
        {
            Host.Current.Log.Write("Class not generated, please check namespaceName, className or accessModifier", LogKind.Error);
            return null;
        }
        _text.Clear();
        Write($"{metaData}\n", "//Generated", $"namespace {namespaceName}", "{", $"\t{accessModifier}{(isStatic ? " static" : "")} class {className}", "\t{");
        Write(getBody?.Invoke() ?? "", "\t}", "}");
        return _text.ToString();
    }

    private void Write(params ReadOnlySpan<string> lines)
    {
        foreach (string line in lines)
        {
            _text.Append(line).Append('\n');
        }
    }
}
