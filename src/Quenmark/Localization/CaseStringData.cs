using System.Text.RegularExpressions;

namespace Extensions.Localization;

/// <summary>
/// A text with words whose form depends on an argument: in <c>{0} &lt;#0:coin;coins#&gt;</c> the language's selection
/// patterns choose "coin" or "coins" by the number.
/// </summary>
public sealed partial class CaseStringData : BaseStringData
{
    public const string PARAM_PATTERN = @"{(\d+)(:.+)?}";
    public const string CASE_PATTERN = @"(<#(\d):([\w \-';]+)+#>)+?";

    private readonly string _format;
    private readonly Case[] _cases;

    public CaseStringData(string text, string selectionPattern) : base(text)
    {
        int lastParameter = Parameter().Matches(text)
            .Select(static match => int.TryParse(match.Groups[1].Value, out int index) ? index : -1)
            .DefaultIfEmpty(-1)
            .Max();
        MatchCollection tags = CaseTag().Matches(text);
        _format = text;
        _cases = new Case[tags.Count];
        for (int i = 0; i < tags.Count; i++)
        {
            string[] forms = tags[i].Groups[3].Value.Split(';');
            _cases[i] = new Case(int.Parse(tags[i].Groups[2].Value), selectionPattern.Split(';'), forms);
            _format = _format.Replace(tags[i].Value, $"{{{lastParameter + 1 + i}}}");
        }
    }

    public static bool HasCases(string text) => text.Contains("<#") && CaseTag().IsMatch(text);

    public override string GetView(params object[]? args)
    {
        args ??= [];
        return string.Format(_format, [.. args, .. _cases.Select(one => one.GetCase(args))]);
    }

    [GeneratedRegex(PARAM_PATTERN)]
    private static partial Regex Parameter();

    /// <summary>
    /// Finds what <see cref="CASE_PATTERN"/> finds. That pattern would take for ever on an unclosed tag.
    /// </summary>
    [GeneratedRegex(@"(<#(\d):([\w \-';]+)#>)")]
    private static partial Regex CaseTag();

    /// <summary>One tag: which argument chooses, by which patterns, among which forms.</summary>
    public sealed class Case(int argIndex, string[] selectionPatterns, string[] forms)
    {
        private readonly Regex[] _selectionPatterns = [.. selectionPatterns.Select(static pattern => new Regex(pattern))];

        /// <summary>The last pattern that matches wins, so that general patterns come first.</summary>
        public string GetCase(object[] args)
        {
            string text = args[argIndex].ToString() ?? "";
            int chosen = Array.FindLastIndex(_selectionPatterns, pattern => pattern.IsMatch(text));
            return chosen >= 0 ? forms[chosen] : throw new InvalidOperationException("Can't identify case.");
        }
    }
}
