/*
 * Finds derived types in the assemblies loaded at the time of the call, calls non-public instance
 * methods by name, and resets stored fields to their defaults. The type search first narrows the
 * assemblies with References, then walks down from the base type with IsDerived.
 */
using System.Reflection;
using Newtonsoft.Json;

namespace QuenMark.Utils.Helpers;

/// <summary>For tools that look at the game's own types.</summary>
public static class ReflectionHelper
{
    public const BindingFlags PrivateMethodBindingAttributes = BindingFlags.NonPublic | BindingFlags.Instance;

    /// <summary>Marks a field that is stored although it is not public.</summary>
    public static readonly Type SerializedFieldAttribute = typeof(JsonPropertyAttribute);

    /// <summary>What derives from a class or implements an interface, at any depth. Of a generic definition also what closes it.</summary>
    public static List<Type> GetAllDerivedTypes(Type baseType)
    {
        // Assemblies that neither are this one nor reference it are skipped before their types are
        // loaded.
        string home = typeof(ReflectionHelper).Assembly.GetName().Name!;
        Type[] candidates = AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => !assembly.IsDynamic && (assembly == typeof(ReflectionHelper).Assembly || References(assembly, home)))
            .SelectMany(static assembly => assembly.GetTypes())
            .ToArray();
        List<Type> found = [];
        Collect(baseType);
        return found;

        void Collect(Type type)
        {
            // The array fixes the matches before found grows, as the filter reads that list. For
            // an ordinary base the first pass finds all depths; for a generic definition it finds
            // direct children, and the recursion finds theirs.
            Type[] derived = candidates.Where(candidate => !found.Contains(candidate) && IsDerived(candidate, type)).ToArray();
            found.AddRange(derived);
            Array.ForEach(derived, Collect);
        }
    }

    /// <summary>
    /// A void method returns null from Invoke, which object? accepts.
    /// </summary>
    public static void CallPrivateMethod(object instance, string methodName, params object?[] arguments) =>
        CallPrivateMethod<object?>(instance, methodName, arguments);

    public static T CallPrivateMethod<T>(object instance, string methodName, params object?[] arguments)
    {
        // Looks at the runtime type of the instance. A public method is not found with these flags
        // and ends in the exception.
        MethodInfo method = instance.GetType().GetMethod(methodName, PrivateMethodBindingAttributes)
            ?? throw new MissingMethodException(instance.GetType().FullName, methodName);
        // An exception from the method arrives as itself, not inside a TargetInvocationException.
        return (T)method.Invoke(instance, BindingFlags.DoNotWrapExceptions, null, arguments, null)!;
    }

    /// <summary>Empties every field of the object that is stored.</summary>
    public static void ClearPublicAndSerializedFields<T>(T target) where T : class
    {
        const BindingFlags All = BindingFlags.Public | BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Instance;
        // The fields come from T, not from the runtime type, so those that a subclass declares
        // keep their values.
        foreach (FieldInfo field in typeof(T).GetFields(All))
        {
            // Public static fields count too, and resetting one affects the whole program. Others
            // need the attribute and must belong to the instance.
            bool isStored = field.IsPublic || !field.IsStatic && field.IsDefined(SerializedFieldAttribute);
            if (isStored && !field.IsLiteral && !field.IsDefined(typeof(NonSerializedAttribute)))
            {
                field.SetValue(target, GetDefaultValue(field.FieldType));
            }
        }
    }

    /// <summary>
    /// Gives 0 for int, and null for string or int?.
    /// </summary>
    public static object? GetDefaultValue(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;

    private static bool References(Assembly assembly, string name) =>
        assembly.GetReferencedAssemblies().Any(reference => reference.Name == name);

    /// <summary>
    /// Base&lt;int&gt; is not assignable to the open Base&lt;&gt;, so the definition of the direct
    /// parent is compared instead.
    /// </summary>
    private static bool IsDerived(Type type, Type baseType) => baseType.IsGenericTypeDefinition
        ? type.BaseType is { IsGenericType: true } parent && parent.GetGenericTypeDefinition() == baseType
        : type != baseType && baseType.IsAssignableFrom(type);
}
