namespace LogicExpressionParser;

/// <summary>Joins any number of inputs. An input of the same kind hands over its own inputs instead of itself.</summary>
public abstract class Operation<TSelf>(INumberProvider[] inputs) : INumberProvider where TSelf : Operation<TSelf>
{
    protected INumberProvider[] Inputs { get; } =
        Array.Exists(inputs, static input => input is TSelf)
            ? [.. inputs.SelectMany(static input => input is TSelf same ? same.Inputs : [input])]
            : inputs;

    public abstract double GetNumber();
}
