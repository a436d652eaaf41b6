using Thornvale.Game.Ui.Costumes;

namespace Thornvale.Game.Common;

/// <summary>
/// Runs routines for code without a scene object. Each subclass has its own host object, created on first use, which outlives scenes.
/// </summary>
public abstract class RoutineRunner<T>
{
    static RoutineHost? host;

    public static bool IsValid => host != null;

    public static Routine StartCoroutine(IEnumerator<Pause> routine)
    {
        if (host == null) host = new SceneObject(typeof(T).Name).Add<RoutineHost>();
        return host.StartRoutine(routine)!;
    }

    /// <summary>Calls back inside this call if the condition holds already, else in the first frame in which it does.</summary>
    public static void CallWaitForCondition(Func<bool> condition, Action? callback)
    {
        if (condition()) callback?.Invoke();
        else StartCoroutine(CallAfter(Pause.Until(condition), callback));
    }

    /// <summary>Calls back inside this call for 0 seconds and less, else after so much game time.</summary>
    public static void CallWaitForSeconds(float seconds, Action? callback)
    {
        if (seconds <= 0) callback?.Invoke();
        else StartCoroutine(CallAfter(Pause.Seconds(seconds), callback));
    }

    static IEnumerator<Pause> CallAfter(Pause pause, Action? callback)
    {
        yield return pause;
        callback?.Invoke();
    }
}

sealed class RoutineHost : Component;

public abstract class CoroutineUtils : RoutineRunner<CoroutineUtils>;
public abstract class QuillfenCoroutine : RoutineRunner<QuillfenCoroutine>;
public abstract class LibCoroutineUtils : RoutineRunner<LibCoroutineUtils>;
