using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <summary>A component that creates its own object on first access and outlives scenes. The first instance wins.</summary>
public abstract class SingletonForGameObject<T> : Component where T : SingletonForGameObject<T>, new()
{
    static T? singletonInstance;

    public static T Instance
    {
        get
        {
            if (singletonInstance == null) singletonInstance = new SceneObject(typeof(T).Name).Add<T>();
            return singletonInstance;
        }
    }

    public static void Release()
    {
        if (singletonInstance != null) singletonInstance.Object.Destroy();
    }

    public static void ReloadDomain() => singletonInstance = null;

    protected virtual void QuillfenAwake() { }
    protected virtual void QuillfenOnDestroy() { }

    protected sealed override void Created()
    {
        if (singletonInstance == null) singletonInstance = (T)this;
        singletonInstance.QuillfenAwake();
        singletonInstance.Object.SetParent(null);
    }

    protected sealed override void Destroyed()
    {
        // Destroying a duplicate must not clear the real instance.
        if (ReferenceEquals(singletonInstance, this)) ReloadDomain();
        QuillfenOnDestroy();
    }
}

/// <summary>A component of a scene. The newest instance replaces the previous one.</summary>
[PublicAPI]
public abstract class SingletonGameObjectForScene<T> : Component where T : SingletonGameObjectForScene<T>
{
    public static T? Instance { get; set; }

    protected virtual void QuillfenAwake() { }
    protected virtual void QuillfenOnDestroy() { }

    protected sealed override void Created()
    {
        var before = Instance;
        Instance = (T)this;
        if (before != null && before != this) before.Destroy();
        QuillfenAwake();
    }

    protected sealed override void Destroyed()
    {
        if (!ReferenceEquals(Instance, this)) return;
        QuillfenOnDestroy();
        Instance = null;
    }
}

/// <summary>A plain object, created on first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static T? instance;

    static Singleton() => StaticState.ResetBy(ReloadDomain);

    public static T Instance => instance ??= new T();

    public static void ReloadDomain() => instance = null;
}

/// <summary>Creates its own object like <see cref="SingletonForGameObject{T}"/>, but is null once it is destroyed or the game quits.</summary>
[PublicAPI]
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    static T? instance;
    static bool isQuitting;

    static MonoSingleton() => StaticState.ResetBy(static () => isQuitting = false);

    public static T? Instance
    {
        get
        {
            if (isQuitting || Loop.Current.App.IsQuitting) return null;
            if (instance == null) instance = Loop.Current.Scene.Find<T>(includeInactive: true);
            if (instance == null) instance = new SceneObject($"{typeof(T).FullName} (Singleton)").Add<T>();
            return instance;
        }
    }

    protected override void Destroyed() => isQuitting = true;
}
