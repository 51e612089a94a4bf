using System.Diagnostics;
using Kiln.Desktop;
using Norvale.Benchmarks;

Memory.GiveBackPictures(); // as the game does

// Runs all measurements, or those asked for by name, each in a process of its own: none finds what another one left behind.
Measurement[] wanted = [.. typeof(Measurement).Assembly.GetTypes()
    .Where(static type => type.IsSubclassOf(typeof(Measurement)) && !type.IsAbstract)
    .Select(static type => (Measurement)Activator.CreateInstance(type)!)
    .Where(measurement => args.Length == 0 || args.Contains(measurement.Name))
    .OrderBy(static measurement => measurement.Name, StringComparer.Ordinal)];
if (wanted is [var only])
{
    Console.WriteLine(only.Name);
    only.Run();
    return;
}
foreach (Measurement measurement in wanted)
{
    using Process one = Process.Start(Environment.ProcessPath!, measurement.Name);
    if (!one.WaitForExit(TimeSpan.FromMinutes(4)))
    {
        one.Kill(entireProcessTree: true);
        Console.WriteLine($"  {measurement.Name} did not end");
    }
}
