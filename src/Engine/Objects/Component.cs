using System.Reflection;
using Thornvale.Engine.Space;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Objects;

/// <summary>
/// The behaviour of a scene object. Hooks in order: <see cref="Created"/> at the first activation (parents first), <see cref="Enabled"/>,
/// <see cref="Start"/> before the first update, <see cref="Update"/> and <see cref="LateUpdate"/> every frame, <see cref="Disabled"/>,
/// <see cref="Destroyed"/>. A pooled component sets itself up in Enabled and Disabled. This class implements no interface on purpose,
/// because subclasses are registered under each of their interfaces.
/// </summary>
public abstract partial class Component
{
    static int lastId;

    List<Routine>? routines;
    Restartable? life;
    bool isSwitchedOn = true;
    bool wasCreated;
    bool wasStarted;
    bool isRunning;

    protected Component()
    {
        Id = ++lastId;
        Kind = ComponentKind.Of(GetType());
    }

    public int Id { get; }
    public SceneObject Object { get; private set; } = null!;
    public bool IsGone { get; private set; }

    /// <summary>Lasts until this component is next disabled or destroyed.</summary>
    public Lifetime Lifetime => IsGone ? default : (life ??= new Restartable()).Join();

    /// <summary>Enabled and on an active object.</summary>
    public bool IsRunning => isRunning;

    public bool IsEnabled
    {
        get => isSwitchedOn;
        set
        {
            if (isSwitchedOn == value) return;
            isSwitchedOn = value;
            Object?.InvalidateSteps();
            if (value) RunEnabled();
            else RunDisabled();
        }
    }

    internal ComponentKind Kind { get; }

    /// <summary>It has something to do in each update, or has still to start.</summary>
    internal bool HasUpdate => Kind.HasUpdate || Kind.HasStart && !wasStarted;

    protected virtual void Created() { }
    protected virtual void Enabled() { }
    protected virtual void Start() { }
    protected virtual void Update() { }
    protected virtual void LateUpdate() { }
    protected virtual void Disabled() { }
    protected virtual void Destroyed() { }

    /// <summary>A collider on one of the trigger's layers entered this object's trigger, or was inside when it was enabled.</summary>
    protected internal virtual void TriggerEntered(Collider other) { }

    /// <summary>
    /// Runs the first step inside this call, after stopping a running routine of the same name. Returns null and starts nothing if the
    /// object is inactive.
    /// </summary>
    public Routine? StartRoutine(IEnumerator<Pause> steps, string? name = null)
    {
        if (name is not null) StopRoutine(name);
        if (!isRunning)
        {
            Log.Warn($"{this} starts no routine '{name ?? steps.GetType().Name}': it is not active.");
            return null;
        }

        var routine = new Routine(this, name, steps);
        routines ??= [];
        routines.RemoveAll(static r => r.IsDone);
        routines.Add(routine);
        routine.Advance(Object.Loop.Routines);
        return routine;
    }

    public void StopRoutine(string name)
    {
        if (routines is null) return;
        foreach (var routine in routines)
            if (routine.Name == name) routine.Stop();
    }

    public void StopAllRoutines()
    {
        if (routines is null) return;
        foreach (var routine in routines) routine.Stop();
        routines.Clear();
    }

    public T? Get<T>() where T : class => Object.Get<T>();

    public void Destroy()
    {
        if (IsGone) return;
        RunDisabled();
        RunDestroyed();
        Object.Remove(this);
    }

    internal virtual void Attach(SceneObject owner) => Object = owner;

    internal void RunCreated()
    {
        if (wasCreated || IsGone) return;
        wasCreated = true;
        try
        {
            Created();
        }
        catch (Exception error)
        {
            Report(nameof(Created), error);
        }
    }

    internal void RunEnabled()
    {
        if (isRunning || !isSwitchedOn || !wasCreated || IsGone || !Object.IsActive) return;
        isRunning = true;
        try
        {
            Enabled();
        }
        catch (Exception error)
        {
            Report(nameof(Enabled), error);
        }
    }

    internal void RunDisabled()
    {
        if (!isRunning) return;
        isRunning = false;
        life?.End();
        StopAllRoutines();
        UnsubscribeAll();
        try
        {
            Disabled();
        }
        catch (Exception error)
        {
            Report(nameof(Disabled), error);
        }
    }

    internal void RunDestroyed()
    {
        if (IsGone) return;
        if (wasCreated) Guard.Run(Destroyed);
        StopAllRoutines();
        UnsubscribeAll();
        life?.End();
        IsGone = true;
    }

    // PERF: a screen runs thousands of hooks when it opens; a guard that takes a delegate would allocate one for each.
    void Report(string hook, Exception error) => Log.Error($"{this}.{hook}", error);

    internal void RunUpdate()
    {
        if (!isRunning) return;
        if (!wasStarted)
        {
            wasStarted = true;
            if (!Kind.HasUpdate) Object.AddSteps(-1, 0);
            Start();
            if (!isRunning) return;
        }
        Update();
    }

    internal void RunLateUpdate()
    {
        if (isRunning) LateUpdate();
    }

    public static bool operator ==(Component? a, Component? b) => ReferenceEquals(Alive(a), Alive(b));
    public static bool operator !=(Component? a, Component? b) => !(a == b);
    public override bool Equals(object? other) => other is null ? IsGone : ReferenceEquals(this, other);
    public override int GetHashCode() => Id;
    public override string ToString() => $"{GetType().Name} of {Object?.ToString() ?? "nothing"}";

    static Component? Alive(Component? value) => value is { IsGone: false } ? value : null;
}

/// <summary>Records which per-frame hooks a component class overrides, so that the others cost nothing.</summary>
sealed class ComponentKind
{
    static readonly Dictionary<Type, ComponentKind> Known = [];

    ComponentKind(Type type)
    {
        HasStart = Overrides(type, "Start");
        HasUpdate = Overrides(type, "Update");
        HasLateUpdate = Overrides(type, "LateUpdate");
    }

    public bool HasStart { get; }
    public bool HasUpdate { get; }
    public bool HasLateUpdate { get; }

    public static ComponentKind Of(Type type)
    {
        if (!Known.TryGetValue(type, out var kind)) Known[type] = kind = new ComponentKind(type);
        return kind;
    }

    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
