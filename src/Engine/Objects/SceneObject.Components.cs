/*
 * Manages the components of an object and finds them by type, on the object itself, up through its
 * parents or down its subtree. Add and Remove also report per-frame hooks to CountSteps, whose
 * totals let the update traversal skip branches without any. Downward searches test an object
 * before its children.
 */
namespace Thornvale.Engine.Objects;

public sealed partial class SceneObject
{
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    internal Component Add(Component component)
    {
        component.Attach(this);
        components.Add(component);
        CountSteps(component, +1);
        // On an inactive object these hooks wait until Activate runs them.
        if (IsActive)
        {
            component.RunCreated();
            component.RunEnabled();
        }
        return component;
    }

    internal void Remove(Component component)
    {
        // The counts change only if the component was in the list, so a repeated removal does not
        // lower them again.
        if (components.Remove(component)) CountSteps(component, -1);
    }

    /// <summary>The first component that is a <typeparamref name="T"/>, interfaces included.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T? GetInParents<T>() where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Depth first, this object included.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        // IsActive also requires active ancestors, so the whole branch can be skipped here.
        if (!includeInactive && !IsActive) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.GetBelow<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <inheritdoc cref="GetBelow{T}"/>
    public void GetAllBelow<T>(List<T> into, bool includeInactive = false) where T : class
    {
        // Matches are appended, and what the list already holds stays.
        if (!includeInactive && !IsActive) return;
        foreach (var component in components)
            if (component is T found) into.Add(found);
        foreach (var child in children) child.GetAllBelow(into, includeInactive);
    }

    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        GetAllBelow(found, includeInactive);
        return found;
    }
}
