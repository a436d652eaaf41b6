/*
 * Splits a text such as ShakeCam(2) into method name and argument, then invokes the method on the
 * first of the target's components that has it. Lookups go through a shared cache. An exception
 * from the called method or a badly formatted argument is logged, and TryCall still returns true.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Objects;

/// <summary>Calls component methods that content files name, such as "ShadowOff" or "ShakeCam(2)". They take at most one argument.</summary>
public static class NamedCalls
{
    /// <summary>
    /// Keyed by component type and method name. A null value records a failed search, so that it is
    /// not repeated.
    /// </summary>
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> Known = [];

    /// <returns>False if no component of the object has such a method.</returns>
    public static bool TryCall(SceneObject target, string call)
    {
        int open = call.IndexOf('(');
        string name = open < 0 ? call : call[..open];
        // ShadowOff leaves the argument null, which lets Read fall back to a default value.
        // ShakeCam() yields an empty text instead, which Read tries to convert.
        string? argument = open < 0 ? null : call[(open + 1)..].TrimEnd(')');
        for (int i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (Known.GetOrAdd((component.GetType(), name), static key => Members.FindMethod(key.Item1, key.Item2, 0, 1)) is not { } method) continue;
            Run(component, method, call, argument);
            return true;
        }
        return false;
    }

    static void Run(Component component, MethodInfo method, string call, string? argument)
    {
        try
        {
            method.Invoke(component, method.GetParameters() is [var parameter] ? [Read(parameter, argument)] : null);
        }
        catch (TargetInvocationException error)
        {
            Log.Error($"{component}.{call}", error.InnerException);
        }
        catch (FormatException error)
        {
            Log.Error($"{component}.{call}: {error.Message}");
        }
    }

    static object? Read(ParameterInfo parameter, string? text)
    {
        if (text is null) return parameter.HasDefaultValue ? parameter.DefaultValue : throw new FormatException($"the value for '{parameter.Name}' is missing");
        return parameter.ParameterType.IsEnum ? Enum.Parse(parameter.ParameterType, text)
            : Convert.ChangeType(text, parameter.ParameterType, CultureInfo.InvariantCulture);
    }
}
