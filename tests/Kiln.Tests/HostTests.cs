namespace Kiln.Tests;

public sealed class HostTests
{
    [Fact]
    public void ARestartKeepsWhatWasKept()
    {
        using HeadlessHost first = new();
        first.Quitting += () => first.Preferences.SetInt("quits", 1);
        File.WriteAllText(Path.Combine(first.PersistentFolder, "file"), "kept");
        first.StepFor(1);
        DateTime before = first.Clock.UtcNow;

        using HeadlessHost second = first.Restart(TimeSpan.FromHours(2));
        Assert.Equal(1, second.Preferences.GetInt("quits"));
        Assert.Equal("kept", File.ReadAllText(Path.Combine(second.PersistentFolder, "file")));
        Assert.Equal(before.AddHours(2), second.Clock.UtcNow);
        second.Quitting += () => second.Preferences.SetInt("quits", 2);

        using HeadlessHost third = second.Restart(isKilled: true);
        Assert.Equal(1, third.Preferences.GetInt("quits"));
    }

    [Fact]
    public void ManyThreadsMaySetTheHostsValues()
    {
        HostLocal<object>[] values = [.. Enumerable.Range(0, 64).Select(static _ => new HostLocal<object>(static () => new object()))];
        object[] made = new object[values.Length];
        for (int round = 0; round < 300; round++)
        {
            using HeadlessHost host = new(8, 8);
            Parallel.For(0, values.Length, i => made[i] = values[i].Value);
            Assert.Equal(made, values.Select(static value => value.Value));
        }
    }
}
