using Thornvale.Engine.Timing;

namespace Thornvale.Engine;

/// <summary>
/// The one place that catches exceptions from hooks, listeners and steps. It logs them with their owner and lets the frame continue.
/// </summary>
public static class Guard
{
    /// <summary>Returns false if the action threw.</summary>
    public static bool Run(Action action) => Try(action, null);

    /// <param name="name">Describes the action in the log.</param>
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

    /// <summary>Guards a task. A cancellation is not an error and propagates to the caller.</summary>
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
