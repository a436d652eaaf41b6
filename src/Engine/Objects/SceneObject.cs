using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Objects;

/// <summary>
/// A node of the scene: a name, a transform, ordered children and ordered components. Activating or deactivating it runs the hooks of the
/// whole subtree inside the call. A destroyed object equals null, except in its own destroy hooks.
/// </summary>
public sealed partial class SceneObject
{
    static int lastId;

    /// <summary>PERF: most objects have no children, so they share this list.</summary>
    static readonly List<SceneObject> NoChildren = [];

    readonly List<Component> components = [];
    List<SceneObject> children = NoChildren;
    Restartable? life;
    bool isActiveSelf = true;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Id = ++lastId;
        Loop = Loop.Current;
        AttachTo(parent ?? Loop.Scene.Root);
    }

    /// <summary>Makes a scene's root, which has no parent and is always active.</summary>
    internal SceneObject(Loop? loop, string name)
    {
        Loop = loop!;
        Name = name;
        IsActive = true;
    }

    public string Name { get; set; }

    /// <summary>Constant for the object's life, also in a pool.</summary>
    public int Id { get; }

    /// <summary>Increases with each spawn from a pool, so that a late wait or a stale list can detect reuse.</summary>
    public int SpawnNumber { get; internal set; }

    /// <summary>Lasts until this object is next deactivated, as by its return to a pool, or destroyed.</summary>
    public Lifetime Lifetime => IsGone ? default : (life ??= new Restartable()).Join();

    internal Loop Loop { get; }

    /// <summary>True from the end of the destroy hooks on.</summary>
    public bool IsGone { get; private set; }

    public bool IsActiveSelf => isActiveSelf;

    /// <summary>Active in itself and in all its ancestors.</summary>
    public bool IsActive { get; private set; }

    public IReadOnlyList<Component> Components => components;

    public void SetActive(bool isActive)
    {
        if (IsGone || isActiveSelf == isActive) return;
        isActiveSelf = isActive;
        if (!isActive) Deactivate();
        else if (Parent is { IsActive: true }) Activate();
    }

    /// <summary>Destroys the object at the end of the frame.</summary>
    public void Destroy() => Loop.Scene.DestroyLater(this);

    public void Destroy(float afterSeconds) => Tweens.Call(afterSeconds, Destroy);

    public void DestroyNow()
    {
        if (IsGone) return;
        if (IsActive) Deactivate();
        RunDestroyHooks();
        Parent?.Detach(this);
        Parent = null;
    }

    void Activate()
    {
        IsActive = true;
        InvalidateSteps();
        // Hooks may add components or children, switch this object off again or destroy it.
        for (int i = 0; i < components.Count && IsActive; i++) components[i].RunCreated();
        for (int i = 0; i < components.Count && IsActive; i++) components[i].RunEnabled();
        for (int i = 0; i < children.Count && IsActive; i++)
        {
            var child = children[i];
            if (!child.isActiveSelf || child.IsActive) continue;
            child.Activate();
            // The child's hooks may have moved or destroyed it. Restart, or the next child would be skipped.
            if (i >= children.Count || !ReferenceEquals(children[i], child)) i = -1;
        }
    }

    void Deactivate()
    {
        if (!IsActive) return;
        IsActive = false;
        life?.End();
        InvalidateSteps();
        for (int i = 0; i < components.Count; i++) components[i].RunDisabled();
        for (int i = 0; i < children.Count; i++) children[i].Deactivate();
    }

    void RunDestroyHooks()
    {
        for (int i = 0; i < components.Count; i++) components[i].RunDestroyed();
        for (int i = children.Count - 1; i >= 0; i--)
        {
            children[i].RunDestroyHooks();
            children[i].Parent = null;
        }
        children.Clear();
        life?.End();
        IsGone = true;
    }

    public static bool operator ==(SceneObject? a, SceneObject? b) => ReferenceEquals(Alive(a), Alive(b));
    public static bool operator !=(SceneObject? a, SceneObject? b) => !(a == b);
    public override bool Equals(object? other) => other is null ? IsGone : ReferenceEquals(this, other);
    public override int GetHashCode() => Id;
    public override string ToString() => $"{Name}#{Id}";

    static SceneObject? Alive(SceneObject? value) => value is { IsGone: false } ? value : null;
}
