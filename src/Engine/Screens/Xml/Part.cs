using System.Reflection;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>One resolved element that can be instantiated repeatedly.</summary>
sealed class Part(Plan plan, Origin source, int index)
{
    public Plan Plan { get; } = plan;
    public Origin Source { get; } = source;

    /// <summary>The index in document order. Descendants follow up to <see cref="End"/>.</summary>
    public int Index { get; } = index;

    public int End { get; set; }
    public Part? Parent { get; init; }
    public string Name { get; init; } = "";
    public List<Type> Components { get; private set; } = [];
    public List<Setting> Settings { get; private set; } = [];
    public List<Scope> Scopes { get; private set; } = [];
    public List<Part> Children { get; private set; } = [];
    public Placement Placement { get; init; } = null!;
    public bool IsActive { get; init; } = true;
    public bool IsArranged { get; init; }

    public bool Carries(Type type) =>
        type == typeof(SceneObject) || type == typeof(Rect) || Components.Exists(component => type.IsAssignableFrom(component));

    /// <summary>PERF: the screens have tens of thousands of parts, most with empty lists. No list may be changed after this call.</summary>
    public void Compact() => (Components, Settings, Scopes, Children) = (Compact(Components), Compact(Settings), Compact(Scopes), Compact(Children));

    static List<T> Compact<T>(List<T> list)
    {
        list.Capacity = list.Count;
        return list.Count == 0 ? Shared<T>.Empty : list;
    }

    static class Shared<T>
    {
        public static readonly List<T> Empty = [];
    }
}

/// <summary>Something that a template says about one component of an element.</summary>
abstract class Setting(Type component)
{
    public Type Component { get; } = component;

    /// <summary>Must be applied after all elements exist.</summary>
    public virtual bool IsLate => true;

    public abstract void Apply(Component target, Building building);
}

sealed class ValueSetting(Type component, MemberInfo member, object value) : Setting(component)
{
    public override bool IsLate => false;

    public override void Apply(Component target, Building building) => Members.Set(member, target, value);
}

/// <summary>Lists are parsed for each copy, or all copies would share one instance.</summary>
sealed class ListSetting(Type component, MemberInfo member, string text) : Setting(component)
{
    public override bool IsLate => false;

    public override void Apply(Component target, Building building) =>
        Members.Set(member, target, Values.Read(Members.TypeOf(member), text));
}

sealed class TextSetting(Type component, string key) : Setting(component)
{
    public override void Apply(Component target, Building building) => Templates.TextByKey((Label)target, key);
}

/// <summary>Another element of the same template.</summary>
sealed class ElementSetting(Type component, MemberInfo member, int part) : Setting(component)
{
    public override void Apply(Component target, Building building)
    {
        if (building.Find(part) is not { } other) return;
        var type = Members.TypeOf(member);
        Members.Set(member, target, type == typeof(SceneObject) ? other : Building.ComponentOf(other, type));
    }
}

/// <summary>A method of the screen's class that listens to an event of a control.</summary>
sealed class EventSetting(Type component, MemberInfo member, Scope scope, MethodInfo method, object? argument) : Setting(component)
{
    static readonly MethodInfo Adder = typeof(EventSetting).GetMethod(nameof(AddTyped), BindingFlags.Static | BindingFlags.NonPublic)!;

    public override void Apply(Component target, Building building)
    {
        if (building.OwnerOf(scope, target.Object) is not { } owner) return;
        var listeners = ((PropertyInfo)member).GetValue(target)!;
        if (listeners is Callbacks plain) plain.Add(Listener.Of(owner, method, argument));
        else Adder.MakeGenericMethod(listeners.GetType().GetGenericArguments()[0]).Invoke(null, [listeners, owner, method]);
    }

    static void AddTyped<T>(Callbacks<T> listeners, Component owner, MethodInfo method)
    {
        if (method.ReturnType == typeof(void) && method.GetParameters().Length == 1) listeners.Add(method.CreateDelegate<Action<T>>(owner));
        else listeners.Add(value => method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, method.GetParameters().Length == 0 ? [] : [value], null));
    }
}

static class Listener
{
    /// <summary>Calls a method, with its constant argument if it has one. A returned task is not awaited.</summary>
    public static Action Of(Component owner, MethodInfo method, object? argument)
    {
        if (method.GetParameters().Length == 0 && method.ReturnType == typeof(void)) return method.CreateDelegate<Action>(owner);
        object?[] arguments = method.GetParameters().Length == 0 ? [] : [argument];
        return () => method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }
}
