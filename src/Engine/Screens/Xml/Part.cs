using System.Reflection;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Storage;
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

    /// <summary>PERF: the screens have tens of thousands of parts, most with empty or equal lists. No list may be changed after this call.</summary>
    public void Compact(Sharing sharing) =>
        (Components, Settings, Scopes, Children) = (sharing.Share(Components), sharing.Share(Settings), Sharing.Compact(Scopes), Sharing.Compact(Children));
}

/// <summary>Something that a template says about one component of an element.</summary>
abstract record Setting(Type Component)
{
    /// <summary>Must be applied after all elements exist.</summary>
    public virtual bool IsLate => true;

    /// <summary>It refers to a scope of its template, and so keeps the whole plan.</summary>
    public virtual bool HoldsPlan => false;

    public abstract void Apply(Component target, Building building);
}

sealed record ValueSetting(Type Component, MemberInfo Member, object Value) : Setting(Component)
{
    public override bool IsLate => false;

    public override void Apply(Component target, Building building) => Members.Set(Member, target, Value);
}

/// <summary>Lists are parsed for each copy, or all copies would share one instance.</summary>
sealed record ListSetting(Type Component, MemberInfo Member, string Text) : Setting(Component)
{
    public override bool IsLate => false;

    public override void Apply(Component target, Building building) =>
        Members.Set(Member, target, Values.Read(Members.TypeOf(Member), Text));
}

sealed record TextSetting(Type Component, string Key) : Setting(Component)
{
    public override void Apply(Component target, Building building) => Templates.TextByKey((Label)target, Key);
}

/// <summary>Another element of the same template.</summary>
sealed record ElementSetting(Type Component, MemberInfo Member, int Part) : Setting(Component)
{
    public override void Apply(Component target, Building building)
    {
        if (building.Find(Part) is not { } other) return;
        var type = Members.TypeOf(Member);
        Members.Set(Member, target, type == typeof(SceneObject) ? other : Building.ComponentOf(other, type));
    }
}

/// <summary>A method of the screen's class that listens to an event of a control.</summary>
sealed record EventSetting(Type Component, MemberInfo Member, Scope Scope, MethodInfo Method, object? Argument) : Setting(Component)
{
    static readonly MethodInfo Adder = typeof(EventSetting).GetMethod(nameof(AddTyped), BindingFlags.Static | BindingFlags.NonPublic)!;

    public override bool HoldsPlan => true;

    public override void Apply(Component target, Building building)
    {
        if (building.OwnerOf(Scope, target.Object) is not { } owner) return;
        var listeners = ((PropertyInfo)Member).GetValue(target)!;
        if (listeners is Callbacks plain) plain.Add(Listener.Of(owner, Method, Argument));
        else Adder.MakeGenericMethod(listeners.GetType().GetGenericArguments()[0]).Invoke(null, [listeners, owner, Method]);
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
