namespace Quenmark.UserSegmentation.Conditions;

public interface IConditionExecutor
{
    /// <summary>Whether a condition like <c>[coins] &lt; 50 &amp;&amp; [levelid] > 10</c> holds now.</summary>
    bool Execute(string condition);
}
