using System.Runtime.InteropServices;

namespace Thornvale.Engine.Objects;

public sealed partial class SceneObject
{
    /// <summary>
    /// PERF: a branch with this many per-frame hooks caches their list, because most branches do not change between frames. The heaviest fight
    /// runs a quarter faster with it.
    /// </summary>
    const int MinCachedSteps = 4;

    Steps updates, lateUpdates;

    /// <summary>Appends the enabled components of the active subtree that have this hook, in tree order.</summary>
    internal void CollectUpdates(List<Component> into, bool late)
    {
        ref var steps = ref late ? ref lateUpdates : ref updates;
        if (!IsActive || steps.Count == 0) return;
        if (steps.IsCached)
        {
            into.AddRange(CollectionsMarshal.AsSpan(steps.Cache));
            return;
        }

        int first = into.Count;
        foreach (var component in components)
            if (component.IsEnabled && (late ? component.Kind.HasLateUpdate : component.HasUpdate)) into.Add(component);
        foreach (var child in children) child.CollectUpdates(into, late);
        if (steps.Count < MinCachedSteps) return;

        var cache = steps.Cache ??= [];
        cache.Clear();
        cache.EnsureCapacity(steps.Count);
        cache.AddRange(CollectionsMarshal.AsSpan(into)[first..]);
        steps.IsCached = true;
    }

    /// <summary>Call when this object's place in the order, its active state or the switch of one of its components has changed.</summary>
    internal void InvalidateSteps()
    {
        if (updates.Count == 0 && lateUpdates.Count == 0) return;
        for (var node = this; node is not null; node = node.Parent) node.updates.IsCached = node.lateUpdates.IsCached = false;
    }

    void CountSteps(Component component, int change) =>
        AddSteps(component.HasUpdate ? change : 0, component.Kind.HasLateUpdate ? change : 0);

    internal void AddSteps(int updateChange, int lateChange)
    {
        if (updateChange == 0 && lateChange == 0) return;
        for (var node = this; node is not null; node = node.Parent)
        {
            node.updates.Count += updateChange;
            node.lateUpdates.Count += lateChange;
            node.updates.IsCached = node.lateUpdates.IsCached = false;
        }
    }

    /// <summary>The components at or below an object that have one of the per-frame hooks.</summary>
    struct Steps
    {
        /// <summary>Inactive ones included. Traversals skip branches without any.</summary>
        public int Count;

        public bool IsCached;
        public List<Component>? Cache;
    }
}
