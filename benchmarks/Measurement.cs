namespace Norvale.Benchmarks;

/// <summary>Something that <c>./bench</c> measures. It is found by itself; print each figure beside its own lower limit.</summary>
public abstract class Measurement
{
    /// <summary>What <c>./bench name</c> asks for.</summary>
    public abstract string Name { get; }

    public abstract void Run();
}
