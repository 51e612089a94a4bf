using Kiln;

namespace Platform.OnlineServices;

/// <summary>Stands in for the online services. There is nothing to start, but the answer takes its time as theirs does.</summary>
public sealed class LocalOnlineServices : IOnlineServices
{
    /// <summary>Set it to see what happens when they do not start.</summary>
    public Exception? Failure { get; set; }

    public async Task Initialize(string environment)
    {
        await Wait.Frame();
        await Host.Current.Background.Run(() => Failure is null ? true : throw Failure).ConfigureAwait(false);
    }
}
