/*
 * Measures the analytics client at its start, while it sends events and while it waits for the
 * disk. Run does this with little stored, then fills the event folder up to the configured total
 * and measures a start again. The order matters: the line taken from the store after the first
 * starts is the sample for the bare figures and for filling the folder. RunFrame goes on without
 * waiting for the disk, whereas StepOnce is used where the other threads should finish.
 */
using Kiln;
using Quenmark.BiAnalytics;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Records;

namespace Norvale.Benchmarks;

/// <summary>What an event for the maker's own collector costs the frame that sends it, and a queue that nobody has emptied for long.</summary>
public sealed class EventQueueMeasurements : Measurement
{
    private const int Events = 500;

    public override string Name => "event-queue";

    public override void Run()
    {
        BiConfig config = BiConfig.GetDefault();
        using HeadlessHost host = new(36, 64);
        string folder = Path.Combine(host.PersistentFolder, "BI", "Events");
        (double start, long memory) = (0, 0);
        // The values of the last round are kept, and printed further down as the start with
        // nothing stored.
        for (int round = 0; round < 3; round++) // the first rounds warm up
        {
            (start, memory) = Start(host, config);
        }
        // The starts above have to leave an event in file 0. Without that file, or with an empty
        // one, this throws.
        string line = File.ReadLines(Path.Combine(folder, "0")).First();
        MeasureEvents(host, config, line);
        MeasureDisk(host, config, line);
        Console.WriteLine($"  starting, nothing stored: the frame waits {start:0.00} ms, {memory >> 10:#,0} KB stay in memory");
        // Comes after the measurements that need a nearly empty store, and before ReadBare, which
        // needs the files.
        Fill(folder, config, line);
        double bare = Stopwatches.Milliseconds(() => ReadBare(folder, config.EventsCacheSize / 2));
        // Includes the wait for the other threads, unlike Start, which stops its clock as soon as
        // the client is made.
        double loaded = Stopwatches.Milliseconds(() =>
        {
            Make(config);
            host.StepOnce(0);
        });
        (start, memory) = Start(host, config);
        Console.WriteLine($"  starting, {config.EventsStorageTotalSize >> 20} MB stored: the frame waits {start:0.00} ms, {memory >> 10:#,0} KB stay in memory");
        Console.WriteLine($"  other threads have the first events in memory after {loaded:0.0} ms; reading the same files alone takes {bare:0.0} ms");
    }

    /// <summary>
    /// Makes a client with seven shared properties, so that its events have more to carry than
    /// their own parameter.
    /// </summary>
    private static BiAnalyticsImp Make(BiConfig config)
    {
        BiAnalyticsImp client = new(new BiSettings { Config = config });
        client.Init([.. Enumerable.Range(0, 7).Select(static i => new ReadProperty<int>($"property_{i}", () => i))], "");
        return client;
    }

    /// <summary>
    /// The time covers what the calling thread waits for. The memory is the difference between two
    /// full collections, taken after the other threads have had their turn, so it shows what stays
    /// and not what was used in passing.
    /// </summary>
    private static (double Milliseconds, long Bytes) Start(HeadlessHost host, BiConfig config)
    {
        long before = GC.GetTotalMemory(forceFullCollection: true);
        BiAnalyticsImp? client = null;
        double time = Stopwatches.Milliseconds(() => client = Make(config));
        host.StepOnce(0);
        long bytes = GC.GetTotalMemory(forceFullCollection: true) - before;
        // Without this the client could be collected before the second count, and the memory it
        // holds would be missing.
        GC.KeepAlive(client);
        return (time, bytes);
    }

    private static void MeasureEvents(HeadlessHost host, BiConfig config, string line)
    {
        BiAnalyticsImp client = Make(config);
        // Pieces of 40 letters, the last one maybe shorter: 100 letters give 40, 40 and 20.
        // Joining them is the lower limit, as the line has to be put together at least once.
        string[] parts = [.. line.Chunk(40).Select(static part => new string(part))];
        string text = "";
        (double bare, _) = Measure(host, () => text = string.Concat(parts));
        GC.KeepAlive(text);
        (double time, long bytes) = Measure(host, () =>
        {
            client.SendEvent(BiEvents.ShopOpenEvent, new() { ["location_from"] = "main" });
            host.RunFrame(0); // as the window does it: without waiting for the disk
        });
        Console.WriteLine($"  an event costs its frame {time:0.0} us and {bytes:#,0} B; putting its {line.Length:#,0} letters together {bare:0.0} us");
    }

    /// <summary>
    /// Compares three ways to get 500 events to disk: bare appends, events with a wait after each,
    /// and events with one wait for them together. The totals are divided by Events when printed.
    /// </summary>
    private static void MeasureDisk(HeadlessHost host, BiConfig config, string line)
    {
        string path = Path.Combine(host.PersistentFolder, "bare");
        BiAnalyticsImp client = Make(config);
        double bare = Stopwatches.Milliseconds(() => Repeat(() => File.AppendAllText(path, line + "\n")));
        double single = Stopwatches.Milliseconds(() => Repeat(() => Send(1)));
        double many = Stopwatches.Milliseconds(() => Send(Events));
        Console.WriteLine($"  then other threads need {single / Events:0.0} ms until it is safe on disk, or {many / Events:0.00} ms each for {Events} at once");
        Console.WriteLine($"  appending its line alone, with nothing against damage: {bare / Events:0.00} ms");

        void Send(int count)
        {
            for (int i = 0; i < count; i++)
            {
                client.SendEvent(BiEvents.ShopOpenEvent, new() { ["location_from"] = "main" });
            }
            // Waits for the other threads, and is part of the timing. Send(1) repeated pays for
            // this 500 times, Send(Events) once.
            host.StepOnce(0);
        }
    }

    /// <summary>The median of batches, with time for the other threads between them.</summary>
    private static (double Microseconds, long Bytes) Measure(HeadlessHost host, Action act)
    {
        // Ten calls to a batch make short actions measurable: a batch of 0.05 ms is 0.05 * 1000 /
        // 10 = 5 us a call.
        const int Batches = 200, Calls = 10;
        List<double> times = [];
        long bytes = 0;
        for (int batch = 0; batch < Batches; batch++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            double time = Stopwatches.Milliseconds(() =>
            {
                for (int i = 0; i < Calls; i++)
                {
                    act();
                }
            });
            // Overwritten by each batch, so the last one is reported, when the code has warmed up.
            // The time is a median instead.
            bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Calls;
            times.Add(time * 1000 / Calls);
            // Outside the timed part, so that the work left by one batch doesn't slow down the
            // next.
            host.StepOnce(0);
        }
        return (times.Order().ElementAt(Batches / 2), bytes);
    }

    private static void Repeat(Action act)
    {
        for (int i = 0; i < Events; i++)
        {
            act();
        }
    }

    /// <summary>
    /// Writes files named 0, 1, 2 and so on, in the form the client stores them, until the
    /// configured total is nearly reached. Lengths are counted in letters, which equals bytes as
    /// long as the line is ASCII.
    /// </summary>
    private static void Fill(string folder, BiConfig config, string line)
    {
        // The extra line takes the text past the bucket size. For a size of 1000 and a line of 99
        // letters, that is 1000 / 100 + 1 = 11 lines or 1100 letters, and a total of 10,000 then
        // gives 9 files.
        string bucket = string.Concat(Enumerable.Repeat(line + "\n", config.EventsBucketSize / (line.Length + 1) + 1));
        for (int id = 0; id < config.EventsStorageTotalSize / bucket.Length; id++)
        {
            File.WriteAllText(Path.Combine(folder, $"{id}"), bucket);
        }
    }

    /// <summary>
    /// Reads files from 0 upwards until their lines add up to the given amount, not counting line
    /// ends. Fill has to run first with enough files, or a missing one throws.
    /// </summary>
    private static void ReadBare(string folder, int bytes)
    {
        for (int id = 0; bytes > 0; id++)
        {
            bytes -= File.ReadAllLines(Path.Combine(folder, $"{id}")).Sum(static line => line.Length);
        }
    }
}
