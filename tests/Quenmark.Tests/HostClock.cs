using Kiln;
using Quenmark.Timer.Interfaces;

namespace Quenmark.Tests;

/// <summary>Time for timers, as the test steps it.</summary>
internal sealed class HostClock : ITimeProvider
{
    public DateTime Now => Host.Current.Clock.UtcNow;
}
