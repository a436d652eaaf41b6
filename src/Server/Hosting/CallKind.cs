using System.Reflection;

namespace Thornvale.Server.Hosting;

/// <summary>Marks a method that can be called before login.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class OpenAttribute : Attribute;

/// <summary>
/// Marks a method that may run again when its request is repeated. The reply to any other is kept, and the copies of the request get the same one.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class ReadingAttribute : Attribute;

/// <summary>What the interceptor has to know of a method.</summary>
/// <param name="Reply">The type that it returns.</param>
sealed record CallKind(Type Reply, bool IsOpen, bool IsReading, bool IsOfGuild)
{
    public static CallKind Of(MethodInfo method) => new(method.ReturnType.GenericTypeArguments[0], method.IsDefined(typeof(OpenAttribute)),
        method.IsDefined(typeof(ReadingAttribute)), method.DeclaringType == typeof(GuildEndpoint));
}
