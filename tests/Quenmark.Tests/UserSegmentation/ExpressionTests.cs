/*
 * Checks the expression parser on its own, without attributes or a manager. One parser with the
 * math functions is shared by the tests of an instance; it turns text into a number through
 * ParseNumber or into a truth through Parse and GetResult. Variables live in a context beside the
 * parsed expression, which is why an expression can be evaluated again with new values.
 */
using Kiln;
using LogicExpressionParser;

namespace Quenmark.Tests.UserSegmentation;

public sealed class ExpressionTests
{
    private readonly Parser _parser = new(new ParsingContext(addMathMethods: true));

    /// <summary>
    /// The remainder binds looser than plus and minus, unlike in C#: 7-2%3 is (7-2)%3 = 2. It works
    /// on whole numbers, so 7.9%3 is 7%3 = 1. Powers group from the right, 2^(3^2) = 512. Halves
    /// round to the even neighbour, 2 + 4 = 6. An unknown name counts as 0, an unknown function
    /// hands back its argument, and atan2(1) takes the missing second argument as 0.
    /// </summary>
    [Theory]
    // the loosest operator first
    [InlineData("1+2*3", 7)]
    [InlineData("(1+2)*3", 9)]
    [InlineData("7-2%3", 2)]
    [InlineData("1+7%3", 2)]
    [InlineData("10-4-3", 3)]
    [InlineData("-5+2", -3)]
    [InlineData("24/4/3", 2)]
    [InlineData("2^3^2", 512)]
    [InlineData("-7%3", -1)]
    [InlineData("7.9%3", 1)]
    [InlineData("1,5", 1)]
    // names
    [InlineData("pi", Math.PI)]
    [InlineData("nobody", 0)]
    [InlineData("true+true", 2)]
    // functions
    [InlineData("min(3,1)", 1)]
    [InlineData("MIN(3,1)", 1)]
    [InlineData("max(2,min(7,5))*2", 10)]
    [InlineData("foo(4)", 4)]
    [InlineData("round(2.5)+round(3.5)", 6)]
    [InlineData("lerp(10,20,0.5)", 15)]
    [InlineData("clamp(9,1,5)+clamp(0,1,5)+clamp01(7)", 7)]
    [InlineData("atan2(1)", Math.PI / 2)]
    public void Calculates(string text, double expected) =>
        Assert.Equal(expected, _parser.ParseNumber(text, new ParsingExecutionContext(), 20).GetNumber(), 1e-12);

    /// <summary>
    /// A number holds only when it is above 0, so -5 is false. And binds tighter than or: true or
    /// (false and false) is true.
    /// </summary>
    [Theory]
    [InlineData("5", true)]
    [InlineData("0", false)]
    [InlineData("-5", false)]
    [InlineData("false || true && false", false)]
    [InlineData("true or false and false", true)]
    [InlineData("true xor true xor true", true)]
    [InlineData("true^true", false)]
    [InlineData("1^1 == 1", false)] // between truths it is an exclusive or
    [InlineData("(1^1) == 1", true)]
    [InlineData("not false", true)]
    [InlineData("!(1 > 2)", true)]
    [InlineData("not(1 < 2)", true)] // without the blank it is no operator, and what stands around parentheses is ignored
    [InlineData("3 >= 3 && 3 <= 3 && 3 != 4", true)]
    [InlineData("(1 < 2) == true", true)]
    [InlineData("((5))", true)]
    [InlineData("nobody", false)]
    public void Decides(string text, bool expected) => Assert.Equal(expected, _parser.Parse(text).GetResult());

    /// <summary>
    /// A sign is not read after an operator, exponents are unknown, and comparisons can't be
    /// chained. The whole message is compared, so rewording one breaks this test.
    /// </summary>
    [Theory]
    [InlineData("2*-3 > 0", "Unexpected end / expression")]
    [InlineData("", "Unexpected end / expression")]
    [InlineData("1e5", "Unexpected end / expression")]
    [InlineData("(1", "Bracket not closed!")]
    [InlineData("min()", "Bracket not closed!")]
    [InlineData("$Bx;", "Can't parse bracket substitution token")]
    [InlineData("1 == 1 == 1", "== operator needs an expression on either side")]
    [InlineData("> 5", "> operator needs an expression on either side")]
    public void Refuses(string text, string message) =>
        Assert.Equal(message, Assert.Throws<ParseException>(() => _parser.Parse(text)).Message);

    [Fact]
    public void ReadsItsVariablesAtEachEvaluation()
    {
        ExpressionContext context = new(addDefaultConstants: false);
        // Level has no value yet and counts as 0. Setting it in the context changes the answer of
        // the expression already parsed, while the last line parses without that context and sees
        // 0 again.
        LogicExpression expression = _parser.Parse("level > 3", context);
        Assert.False(expression.GetResult());
        context["level"].Set(4);
        Assert.True(expression.GetResult());
        Assert.False(_parser.Parse("level > 3").GetResult());
    }

    [Fact]
    public void DrawsWholeNumbersBetweenBothEnds()
    {
        using HeadlessHost host = new();
        // The expression holds only if a draw falls outside its range, so each of the 200
        // evaluations, which draw anew, must be false.
        LogicExpression expression = _parser.Parse("random(3,5) < 3 || random(3,5) > 5 || random(9)%1 > 0");
        Assert.All(Enumerable.Range(0, 200), _ => Assert.False(expression.GetResult()));
    }
}
