/*
 * Resolves a method name on a component to an overload and invokes it through reflection. Accepts
 * and Call both go through Choose, so they agree on what fits. Choose takes the first fitting
 * entry of a list that is built once for each pair of runtime type and name, which makes the order
 * of that list decide between overloads.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Zelko.Engine;

/// <summary>Finds and calls the methods that clips, widgets and delayed calls name by text.</summary>
public static class NamedCalls
{
    const BindingFlags OwnMethods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<(Type Type, string Name), Overload[]> Overloads = [];

    /// <summary>One of the functions that go by a name.</summary>
    readonly record struct Overload(MethodInvoker Invoker, ParameterInfo[] Parameters);

    /// <summary>Whether a call with these arguments would find a receiver on the component.</summary>
    public static bool Accepts(Component component, string method, params ReadOnlySpan<object?> arguments) =>
        Choose(component, method, arguments) != null;

    internal static bool Call(Component component, string method, ReadOnlySpan<object?> arguments)
    {
        if (Choose(component, method, arguments) is not var (invoker, parameters))
            return false;

        object?[] values = parameters.Length == 0 ? [] : new object?[parameters.Length];
        // Runs over the parameters, not the arguments: surplus arguments are never read, and
        // missing ones take the declared default.
        for (int i = 0; i < values.Length; i++)
            values[i] = i < arguments.Length ? arguments[i] : parameters[i].DefaultValue;
        try
        {
            invoker.Invoke(component, values.AsSpan());
        }
        catch (Exception error)
        {
            Log.Error($"{component}, {method}: {error}");
        }
        // True means that a method was found, even if it threw.
        return true;
    }

    static Overload? Choose(Component component, string method, ReadOnlySpan<object?> arguments)
    {
        foreach (var overload in Overloads.GetOrAdd((component.GetType(), method), FindOverloads))
            if (Fits(overload.Parameters, arguments))
                return overload;
        return null;
    }

    /// <summary>
    /// Surplus arguments do not count against a fit. Discard(float after = 0) fits an empty call
    /// through its default, and also [2], since an int may stand for a float.
    /// </summary>
    static bool Fits(ParameterInfo[] parameters, ReadOnlySpan<object?> arguments)
    {
        for (int i = 0; i < parameters.Length; i++)
            if (i < arguments.Length ? !Fits(parameters[i].ParameterType, arguments[i]) : !parameters[i].HasDefaultValue)
                return false;
        return true;
    }

    static bool Fits(Type type, object? value) =>
        value == null ? !type.IsValueType : type.IsInstanceOfType(value) || (type == typeof(float) && value is int);

    // The longest come first, so that an argument is dropped only when nothing takes it.
    static Overload[] FindOverloads((Type Type, string Name) key)
    {
        List<MethodInfo> methods = [];
        // Goes from the subclass up, private methods of base classes included. Generic methods are
        // left out, as they cannot be invoked without type arguments.
        for (var owner = key.Type; owner != null; owner = owner.BaseType)
            methods.AddRange(owner.GetMethods(OwnMethods).Where(method => method.Name == key.Name && !method.IsGenericMethod));
        // The sort is stable, so among equal lengths a subclass's method stays ahead of its
        // base's.
        return [.. methods
            .Select(method => new Overload(MethodInvoker.Create(method), method.GetParameters()))
            .OrderByDescending(overload => overload.Parameters.Length)];
    }
}
