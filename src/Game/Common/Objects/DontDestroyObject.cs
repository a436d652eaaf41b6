namespace Thornvale.Game.Common;

/// <summary>Marks the object that holds the services across scenes. A duplicate destroys itself with all its components.</summary>
public sealed class DontDestroyObject : GameObjectSingleton<DontDestroyObject>
{
    public void Clear() => Object.Destroy();

    protected override void Created()
    {
        if (Loaded) Object.DestroyNow();
        else base.Created();
    }

    protected override void Start() => Object.SetParent(null);
}
