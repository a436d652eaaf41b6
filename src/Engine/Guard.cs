using Thornvale.Engine.Storage;

namespace Thornvale.Engine;

/// <summary>The one place where errors of hooks, listeners and steps end: they are logged with their owner, and the frame goes on.</summary>
public static class Guard
{
    public static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Error(Describe(action), error);
        }
    }

    public static void Run<T>(Action<T> action, T argument)
    {
        try
        {
            action(argument);
        }
        catch (Exception error)
        {
            Log.Error(Describe(action), error);
        }
    }

    static string Describe(Delegate action) => $"{action.Target ?? action.Method.DeclaringType?.Name}.{action.Method.Name}";
}
