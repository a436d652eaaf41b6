using Thornvale.Engine.Storage;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine;

/// <summary>The one place where errors of hooks, listeners and steps end: they are logged with their owner, and the frame goes on.</summary>
public static class Guard
{
    /// <summary>False when it failed.</summary>
    public static bool Run(Action action) => Try(action, null);

    /// <param name="name">Who does what, when the action itself can't tell.</param>
    public static bool Run(string name, Action action) => Try(action, name);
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

    /// <summary>As for an action. A cancellation is no error and goes on to the caller.</summary>
    public static async GameTask<bool> Run(string name, Func<GameTask> sequence)
    {
        try
        {
            await sequence();
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error(name, error);
            return false;
        }
    }

    static bool Try(Action action, string? name)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error)
        {
            Log.Error(name ?? Describe(action), error);
            return false;
        }
    }

    static string Describe(Delegate action) => $"{action.Target ?? action.Method.DeclaringType?.Name}.{action.Method.Name}";
}
