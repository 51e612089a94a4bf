/*
 * Checks that a context hands out values of one type in the order added and then repeats the last,
 * and that a missing type gives null or the caller's default.
 */
using Norvale.Modules.AnimationConstructor;

namespace Norvale.Tests;

public sealed class ContextContainerTests
{
    [Fact]
    public void ASingleValueServesEverybodyAndSeveralServeOneEach()
    {
        ContextContainer context = new ContextContainer().Add("a").Add("b").Add(new Random());
        Assert.Equal(["a", "b", "b"], [context.PopComponent<string>(), context.PopComponent<string>(), context.PopOrDefault("c")]);
        Assert.NotNull(context.PopComponent<Random>());
        Assert.Null(context.PopComponent<Version>());
        Assert.Equal(new Version(1, 2), context.PopOrDefault(new Version(1, 2)));
    }
}
