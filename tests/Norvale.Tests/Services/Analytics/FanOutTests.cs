/*
 * Puts a provider that throws between two that record, and checks that both still receive every
 * call in order while the host's Failed handler gets the exception once.
 */
using System.Reflection;
using Kiln;
using Norvale.Services.Analytics;

namespace Norvale.Tests;

public sealed class FanOutTests
{
    [Fact]
    public void AFailingProviderKeepsACallFromNobodyElse()
    {
        List<Exception> failures = [];
        using HeadlessHost host = new() { Failed = failures.Add };
        RecordingAnalyticsProvider before = new(), after = new();
        AnalyticsAggregator aggregator = new([before, DispatchProxy.Create<IAnalyticsProvider, FailsOnce>(), after]);
        aggregator.TrackEvent("first");
        aggregator.TrackEvent("second", "number", 2);
        Assert.All([before, after], static provider => Assert.Equal(["first", "second {number: 2}"], provider.Records.Select(static record => record.ToString())));
        Assert.IsType<TimeoutException>(Assert.Single(failures));
    }

    /// <summary>
    /// DispatchProxy derives a type from this class at run time, so it must not be sealed and needs
    /// a parameterless constructor. It throws on its first call only, hence the single failure.
    /// </summary>
    public class FailsOnce : DispatchProxy
    {
        private bool _hasFailed;

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            if (_hasFailed)
            {
                return null;
            }
            _hasFailed = true;
            throw new TimeoutException();
        }
    }
}
