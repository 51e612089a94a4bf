/*
 * Times how long a segmentation manager takes to evaluate 500 textual conditions over 40 integer
 * facts, beside the same comparisons written in code. The class is itself the attribute container:
 * Run binds the facts into its dictionary, hands itself to the builder, and then has Check execute
 * the conditions, with the facts untouched and with all of them applied anew before each pass.
 */
using Kiln;
using Quenmark.UserSegmentation;
using Quenmark.UserSegmentation.Attribution;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Benchmarks;

public sealed class SegmentMeasurements : Measurement, IAttributeContainer
{
    private const int Facts = 40, Conditions = 500, Comparisons = 10;

    private readonly Dictionary<string, IAttribute> _attributes = [];

    public override string Name => "segments";

    public Dictionary<string, IAttribute> Attributes() => _attributes;

    public override void Run()
    {
        using HeadlessHost host = new();
        IntegerAttribute[] facts = [.. Enumerable.Range(0, Facts).Select(static i => new IntegerAttribute($"fact{i}"))];
        foreach (IntegerAttribute fact in facts)
        {
            _attributes.BindAttribute(fact.Key, fact);
        }
        ISegmentationManager manager = SegmentationManagerBuilder.Default
            .UseAttributeContainer(this)
            .UseDataProvider(new SegmentDataProvider())
            .UsePrefsDataService()
            .UseDefaultLoggerFactory()
            .UseDefaultStringAttributeTypes()
            .Build();
        // Condition i compares ten facts from number i on and wraps at 40: condition 35 uses
        // fact35 to fact39, then fact0 to fact4. Condition 40 therefore has the same text as
        // condition 0.
        string[] conditions = [.. Enumerable.Range(0, Conditions).Select(static i =>
            string.Join(" && ", Enumerable.Range(i, Comparisons).Select(static fact => $"[fact{fact % Facts}] >= 0")))];

        Stopwatches.Time($"{Conditions} conditions, the same values", () => Array.ForEach(conditions, Check), 200);
        Stopwatches.Time($"{Conditions} conditions, every value changed", () =>
        {
            Array.ForEach(facts, static fact => fact.Apply(1));
            Array.ForEach(conditions, Check);
        }, 200);
        int held = 0;
        Stopwatches.Time("the same comparisons in code", () =>
        {
            // 5,000 comparisons, as many as the 500 conditions hold together.
            for (int i = 0; i < Conditions * Comparisons; i++)
            {
                held += facts[i % Facts].Value >= 0 ? 1 : 0;
            }
        }, 200);

        void Check(string condition)
        {
            // All ten comparisons must hold for a true result, so no condition that passes could
            // have stopped early. A false one ends the measurement.
            if (!manager.ExecuteCondition(condition))
            {
                throw new InvalidOperationException(condition);
            }
        }
    }
}
