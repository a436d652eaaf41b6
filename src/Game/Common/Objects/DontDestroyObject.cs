namespace Thornvale.Game.Common;

/// <summary>Marks the object that carries the services through all scenes. A second one ends at once, with all that it carries.</summary>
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
