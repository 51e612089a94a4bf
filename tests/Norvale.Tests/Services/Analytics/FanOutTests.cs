using System.Reflection;
using Kiln;
using Norvale.Services.Analytics;

namespace Norvale.Tests;

public sealed class FanOutTests
{
    [Fact]
    public void AFailingProviderKeepsACallFromThoseBehindItAndFromNobodyElse()
    {
        using HeadlessHost host = new();
        RecordingAnalyticsProvider before = new(), after = new();
        AnalyticsAggregator aggregator = new([before, DispatchProxy.Create<IAnalyticsProvider, FailsOnce>(), after]);
        Assert.Throws<TimeoutException>(() => aggregator.TrackEvent("first"));
        aggregator.TrackEvent("second", "number", 2);
        Assert.Equal(["first", "second {number: 2}"], before.Records.Select(static record => record.ToString()));
        Assert.Equal(["second {number: 2}"], after.Records.Select(static record => record.ToString()));
    }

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
