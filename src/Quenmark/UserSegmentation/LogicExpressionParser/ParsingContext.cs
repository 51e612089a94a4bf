/*
 * Maps names to the functions that a Parser puts into its trees. The parser looks a name up while
 * parsing and keeps the delegate it finds; the delegate gets a ParameterList and reads the
 * arguments from it by index. Reading an index evaluates that argument again, so a function that
 * reads p[0] twice evaluates it twice.
 */
using Kiln;
using Quenmark.UserSegmentation.Conditions;

namespace LogicExpressionParser;

/// <summary>The functions that expressions can call, by names whose letter case does not matter.</summary>
public class ParsingContext
{
    private readonly Dictionary<string, Func<ParameterList, double>> _functions = new(StringComparer.OrdinalIgnoreCase);
    private readonly IExpressionCountersProvider? _expressionCountersProvider;

    public ParsingContext(bool addMathMethods)
    {
        if (addMathMethods)
        {
            AddMathFunctions();
        }
    }

    /// <summary>
    /// The functions are registered before the field is set. That works because the counter
    /// functions read the field only when they are called.
    /// </summary>
    public ParsingContext(IExpressionCountersProvider expressionCountersProvider) : this(addMathMethods: true) =>
        _expressionCountersProvider = expressionCountersProvider;

    /// <summary>
    /// Replaces an earlier function of that name, but expressions already parsed keep the one they
    /// found.
    /// </summary>
    public void AddFunction(string name, Func<ParameterList, double> function) => _functions[name] = function;

    public Func<ParameterList, double>? GetFunction(string name) => _functions.GetValueOrDefault(name);

    /// <summary>For contexts that know whole commands besides functions. This one knows none.</summary>
    public virtual Func<ParameterList, double>? GetCommand(string expression) => null;

    /// <summary>
    /// A missing argument counts as 0, so `max(-3)` is 0.
    /// </summary>
    public void AddMathFunctions()
    {
        AddFunction("sin", static p => Math.Sin(p[0]));
        AddFunction("cos", static p => Math.Cos(p[0]));
        AddFunction("tan", static p => Math.Tan(p[0]));
        AddFunction("asin", static p => Math.Asin(p[0]));
        AddFunction("acos", static p => Math.Acos(p[0]));
        AddFunction("atan", static p => Math.Atan(p[0]));
        AddFunction("atan2", static p => Math.Atan2(p[0], p[1]));
        AddFunction("abs", static p => Math.Abs(p[0]));
        AddFunction("floor", static p => Math.Floor(p[0]));
        AddFunction("ceil", static p => Math.Ceiling(p[0]));
        // A half goes to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
        AddFunction("round", static p => Math.Round(p[0]));
        AddFunction("min", static p => Math.Min(p[0], p[1]));
        AddFunction("max", static p => Math.Max(p[0], p[1]));
        AddFunction("exp", static p => Math.Exp(p[0]));
        AddFunction("ln", static p => Math.Log(p[0]));
        AddFunction("log10", static p => Math.Log10(p[0]));
        AddFunction("sqrt", static p => Math.Sqrt(p[0]));
        AddFunction("pow", static p => Math.Pow(p[0], p[1]));
        // The third argument is not limited: `lerp(10, 20, 1.5)` gives 25.
        AddFunction("lerp", static p => p[0] + (p[1] - p[0]) * p[2]);
        AddFunction("random", GetRandom);
        // The lower bound is checked first, so it wins when the bounds are swapped: `clamp(5, 8,
        // 3)` gives 8.
        AddFunction("clamp", static p => p[0] < p[1] ? p[1] : p[0] > p[2] ? p[2] : p[0]);
        AddFunction("clamp01", static p => p[0] < 0 ? 0 : p[0] > 1 ? 1 : p[0]);
        AddFunction("counter", p => GetCounter(p).FetchAndIncrement());
        AddFunction("counter_fetch", p => GetCounter(p).Fetch());
    }

    private static double GetRandom(ParameterList p)
    {
        double part = Host.Current.Random.NextDouble();
        // One argument is the upper end of a range from 0, two are both ends. With a part of 0.5,
        // `random(10)` gives 5 and `random(10, 20)` gives 15.
        return (int)Math.Round(p.Exists(1) ? p[0] + part * (p[1] - p[0]) : part * p[0]);
    }

    private ExpressionCounter GetCounter(ParameterList p)
    {
        // The argument is taken as a name, not as a value: `counter(visits)` works, while
        // `counter(5)` throws.
        string name = p.GetAsExpressionVariable(0)?.Name ?? throw new InvalidOperationException("A counter needs a name.");
        return _expressionCountersProvider?.GetCounter(name) ?? throw new InvalidOperationException("Nobody keeps counters here.");
    }
}
