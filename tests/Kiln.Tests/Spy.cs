/*
 * Lets tests check the order of a node's life by adding a line to a shared list at each callback,
 * such as "logo created", which a test then reads and empties with Take.
 */
namespace Kiln.Tests;

/// <summary>Writes down the moments of its life.</summary>
internal sealed class Spy(string name, List<string> told) : Node
{
    protected override void OnCreated() => told.Add($"{name} created");

    protected override void OnEnabled() => told.Add($"{name} enabled");

    protected override void OnStart() => told.Add($"{name} start");

    protected override void OnFrame(float seconds) => told.Add($"{name} frame");

    protected override void OnLateFrame(float seconds) => told.Add($"{name} late");

    protected override void OnDisabled() => told.Add($"{name} disabled");

    protected override void OnDestroyed() => told.Add($"{name} destroyed");
}
