using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <summary>Runs routines for code without a scene object. Each <typeparamref name="T"/> has its own host object, which outlives scenes.</summary>
/// <typeparam name="THost">The host's component, which also names its object.</typeparam>
public abstract class RoutineRunner<T, THost> where THost : Component, new()
{
    static THost? host;

    public static bool IsValid => host != null;

    /// <summary>Creates the host unless it exists. Starting a routine does so too.</summary>
    public static void Init()
    {
        if (!IsValid) host = new SceneObject(typeof(THost).Name).Add<THost>();
    }

    /// <summary>Destroys the host and with it all running routines.</summary>
    public static void ReloadDomain()
    {
        if (IsValid) host!.Object.DestroyNow();
        host = null;
    }

    public static Routine StartCoroutine(IEnumerator<Pause> routine)
    {
        Init();
        return host!.StartRoutine(routine)!;
    }

    /// <summary>Calls back inside this call if the condition already holds, otherwise in the first frame in which it does.</summary>
    [PublicAPI]
    public static void CallWaitForCondition(Func<bool> condition, Action? callback)
    {
        if (condition()) callback?.Invoke();
        else StartCoroutine(CallAfter(Pause.Until(condition), callback));
    }

    /// <summary>Waits in game time. For 0 seconds or less it calls back inside this call.</summary>
    [PublicAPI]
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

/// <inheritdoc cref="RoutineRunner{T, THost}"/>
public abstract class RoutineRunner<T> : RoutineRunner<T, CoroutineBehaviour>;

public sealed class CoroutineBehaviour : Component;

public sealed class LibCoroutine : Component;

public abstract class CoroutineUtils : RoutineRunner<CoroutineUtils>;

public abstract class QuillfenCoroutine : RoutineRunner<QuillfenCoroutine>
{
    /// <summary>Called at start-up, before the first scene.</summary>
    public static void RuntimeInit() => Init();
}

public abstract class LibCoroutineUtils : RoutineRunner<LibCoroutineUtils, LibCoroutine>
{
    /// <summary>Called at start-up, before the first scene.</summary>
    public static void RuntimeInit() => Init();
}
