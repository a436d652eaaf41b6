namespace Thornvale.Game.Common;

public abstract class GameObjectSingletonBase : Component
{
    public abstract bool AllowMultiInstance { get; }
    public abstract void SetAsSingleton(bool set);
}

/// <summary>
/// A service component, reached through <see cref="Instance"/>. The first one created or found is the instance until it is destroyed;
/// further ones are ignored.
/// </summary>
public abstract class GameObjectSingleton<T> : GameObjectSingletonBase where T : GameObjectSingleton<T>
{
    static T? inst;

    /// <summary>Null if no active object has one. This never creates an instance.</summary>
    public static T? Instance
    {
        get
        {
            if (inst == null && Loop.IsRunning) Loop.Current.Scene.Find<T>()?.TryAttach();
            return Inst;
        }
    }

    public static bool Loaded => Inst is { Valid: true };

    /// <summary>The registered instance, without searching the scene.</summary>
    protected static T? Inst => inst == null ? null : inst;

    protected virtual bool Valid => inst != null;

    public override bool AllowMultiInstance => false;

    public override void SetAsSingleton(bool set)
    {
        if (!AllowMultiInstance || set == ReferenceEquals(inst, this)) return;
        inst = set ? (T)this : null;
        if (set) OnAttached();
        else OnDetached();
    }

    public static void SetAsSingleton(SceneObject target, bool set)
    {
        foreach (var component in target.Components)
            if (component is GameObjectSingletonBase singleton) singleton.SetAsSingleton(set);
    }

    protected virtual void OnAttached() { }
    protected virtual void OnDetached() { }

    protected override void Created() => TryAttach();

    protected override void Destroyed()
    {
        if (ReferenceEquals(inst, this)) OnDetached();
    }

    void TryAttach()
    {
        if (inst != null) return;
        inst = (T)this;
        OnAttached();
    }
}
