using System.Collections;
using System.Reflection;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>One component of a template whose fields take elements by their names.</summary>
sealed class Scope(Type type, int part, Scope? outer)
{
    readonly List<Slot> slots = FieldsOf(type).ConvertAll(static field => new Slot(field));

    public Type Type { get; } = type;

    /// <summary>The element that carries the component.</summary>
    public int Part { get; } = part;

    public Scope? Outer { get; } = outer;
    public IReadOnlyList<Slot> Slots => slots;

    public bool Take(string name, Part part)
    {
        foreach (var slot in slots)
        {
            if (slot.Name != name) continue;
            slot.Parts.Add(part);
            return true;
        }
        return false;
    }

    public MethodInfo? FindMethod(string name, int arguments)
    {
        for (var owner = Type; owner is not null && owner != typeof(Component); owner = owner.BaseType)
            foreach (var method in owner.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.Name == name && method.GetParameters().Length == arguments) return method;
        return null;
    }

    /// <summary>Fields of the game's classes that can hold an element; what the class has set itself needs none.</summary>
    static List<FieldInfo> FieldsOf(Type type)
    {
        var found = new List<FieldInfo>();
        for (var owner = type; owner is not null && owner.Assembly != typeof(Component).Assembly; owner = owner.BaseType)
            foreach (var field in owner.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.IsInitOnly && Slot.CanHold(field.FieldType)) found.Add(field);
        return found;
    }
}

/// <summary>A field and the elements that have its name.</summary>
sealed class Slot
{
    static readonly NullabilityInfoContext Nullability = new();

    readonly FieldInfo field;
    readonly Type wanted;
    readonly bool isList;

    public Slot(FieldInfo field)
    {
        this.field = field;
        // Properties have a field behind them that is named '<Title>k__BackingField'.
        Name = field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
        isList = Values.ItemOf(field.FieldType) is not null;
        wanted = Values.ItemOf(field.FieldType) ?? field.FieldType;
    }

    public string Name { get; }
    public Type Wanted => wanted;
    public List<Part> Parts { get; } = [];

    /// <summary>May not stay empty: it is not nullable, and its class puts nothing into it.</summary>
    public bool IsNeeded(object probe) =>
        Nullability.Create(field).ReadState == NullabilityState.NotNull && field.GetValue(probe) is null;

    public static bool CanHold(Type type)
    {
        type = Values.ItemOf(type) ?? type;
        return type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type);
    }

    /// <summary>What is wrong with the elements found, or null.</summary>
    public string? Check()
    {
        if (!isList && Parts.Count > 1) return $"{Parts.Count} elements are named {Name}, but the field holds one {wanted.Name}";
        foreach (var part in Parts)
            if (!part.Carries(wanted) && !(isList && part.Children.Exists(child => child.Carries(wanted)))) return $"{Name} must be a {wanted.Name}, but is <{part.Source.Tag}>";
        return null;
    }

    public void Fill(object owner, Building building)
    {
        if (!isList)
        {
            if (Find(building.Find(Parts[0].Index)!) is { } found) field.SetValue(owner, found);
            return;
        }

        var items = new List<object>();
        foreach (var part in Parts)
        {
            if (part.Carries(wanted) && Find(building.Find(part.Index)!) is { } own) items.Add(own);
            else
                foreach (var child in part.Children)
                    if (Find(building.Find(child.Index)!) is { } item) items.Add(item);
        }
        var list = Values.MakeList(field.FieldType, wanted, items.Count);
        for (int i = 0; i < items.Count; i++)
        {
            if (field.FieldType.IsArray) list[i] = items[i];
            else list.Add(items[i]);
        }
        field.SetValue(owner, list);
    }

    public void Put(object owner, SceneObject stand)
    {
        if (isList) field.SetValue(owner, Values.MakeList(field.FieldType, wanted, 0));
        else field.SetValue(owner, Find(stand));
    }

    object? Find(SceneObject made) => wanted == typeof(SceneObject) ? made : Building.ComponentOf(made, wanted);

    public override string ToString() => $"{wanted.Name} {field.DeclaringType!.Name}.{Name}";
}
