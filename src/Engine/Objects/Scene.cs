/*
 * Drives the per-frame hooks of the tree below Root and the deferred destruction of its objects.
 * Update and LateUpdate gather components into one reused list and then run them, logging
 * exceptions per component. DestroyLater queues objects until Sweep destroys them.
 */
namespace Thornvale.Engine.Objects;

/// <summary>All objects of one loop below one root.</summary>
public sealed class Scene
{
    readonly List<Component> stepping = [];
    readonly List<SceneObject> doomed = [];

    internal Scene() { }

    public SceneObject Root { get; } = new(null, "Root");

    /// <summary>The first match in tree order, optionally including inactive objects.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class => Root.GetBelow<T>(includeInactive);

    internal void DestroyLater(SceneObject target)
    {
        if (!target.IsGone && !doomed.Contains(target)) doomed.Add(target);
    }

    internal void Update() => Run(late: false);

    internal void LateUpdate() => Run(late: true);

    internal void Sweep()
    {
        // Destroy hooks may queue further objects.
        for (int i = 0; i < doomed.Count; i++) doomed[i].DestroyNow();
        doomed.Clear();
    }

    /// <summary>
    /// DestroyNow detaches the child from Root, which is what ends the loop.
    /// </summary>
    internal void Clear()
    {
        while (Root.Children.Count > 0) Root.Children[^1].DestroyNow();
        doomed.Clear();
    }

    void Run(bool late)
    {
        stepping.Clear();
        // The list is complete before the first hook runs, so hooks that change the tree do not
        // disturb the enumeration below.
        Root.CollectUpdates(stepping, late);
        foreach (var component in stepping)
        {
            try
            {
                if (late) component.RunLateUpdate();
                else component.RunUpdate();
            }
            catch (Exception error)
            {
                Log.Error($"{(late ? "LateUpdate" : "Update")} of {component}", error);
            }
        }
    }
}
