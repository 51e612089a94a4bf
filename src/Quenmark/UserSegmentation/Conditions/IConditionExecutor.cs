namespace Quenmark.UserSegmentation.Conditions;

public interface IConditionExecutor
{
    /// <summary>Whether a condition like <c>[coins] &lt; 50 &amp;&amp; [levelid] > 10</c> holds now.</summary>
    bool Execute(string condition);

    /// <summary>What is wrong with a condition, or null. Whoever asks also reports it. Counters do not count this.</summary>
    string? FindFault(string condition);
}
