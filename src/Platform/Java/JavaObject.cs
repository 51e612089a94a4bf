namespace Platform.Java;

/// <summary>
/// A handle of the device's Java side. Here it answers from tables that hold its own members and the static ones of its class;
/// what is not in there is an error, as on a device.
/// </summary>
public class JavaObject
{
    public Dictionary<string, object?> Fields { get; } = [];

    public Dictionary<string, Func<object?[], object?>> Methods { get; } = [];

    public T Get<T>(string field) =>
        Fields.TryGetValue(field, out object? value) ? (T)value! : throw new MissingFieldException($"No Java field is called {field}.");

    public T Call<T>(string method, params object?[] arguments) =>
        Methods.TryGetValue(method, out Func<object?[], object?>? answer)
            ? (T)answer(arguments)!
            : throw new MissingMethodException($"No Java method is called {method}.");
}
