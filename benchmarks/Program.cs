using Norvale.Benchmarks;

// Runs all measurements, or those asked for by name.
foreach (Measurement measurement in typeof(Measurement).Assembly.GetTypes()
    .Where(static type => type.IsSubclassOf(typeof(Measurement)) && !type.IsAbstract)
    .Select(static type => (Measurement)Activator.CreateInstance(type)!)
    .Where(measurement => args.Length == 0 || args.Contains(measurement.Name))
    .OrderBy(static measurement => measurement.Name, StringComparer.Ordinal))
{
    Console.WriteLine(measurement.Name);
    measurement.Run();
}
