using System.Reflection;
using Thornvale.Engine.Objects;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>One component of a template, or one record in a list, whose fields are bound to elements by name.</summary>
sealed class Scope(Type type, int part, Scope? outer)
{
    readonly List<(Slot Slot, Part[] Parts)> taken = [];

    public Type Type { get; } = type;

    /// <summary>The element that carries the component.</summary>
    public int Part { get; } = part;

    public Scope? Outer { get; } = outer;
    public IReadOnlyList<Slot> Slots { get; } = SlotsOf(type);
    public bool IsRecord => !typeof(Component).IsAssignableFrom(Type);

    /// <summary>What attributes say about a record; those of components are settings of their element.</summary>
    public List<(MemberInfo Member, object Value)> Values { get; } = [];

    /// <returns>The field that has this name and now holds the element, if there is one.</returns>
    public Slot? Take(string name, Part part)
    {
        foreach (var slot in Slots)
        {
            if (slot.Name != name) continue;
            Take(slot, part);
            return slot;
        }
        return null;
    }

    // Apart, because the closure of a loop would be allocated for every field that is looked at.
    void Take(Slot slot, Part part)
    {
        int index = taken.FindIndex(one => one.Slot == slot);
        if (index < 0) taken.Add((slot, [part]));
        else taken[index] = (slot, [.. taken[index].Parts, part]);
    }

    /// <summary>The elements that have the field's name, in document order.</summary>
    public IReadOnlyList<Part> PartsOf(Slot slot) => taken.Find(one => one.Slot == slot).Parts ?? [];

    public void Compact() => taken.TrimExcess();

    /// <summary>Assigns the elements to the fields of an instance.</summary>
    public void Fill(object owner, Building building)
    {
        foreach (var (slot, parts) in taken) slot.Fill(owner, parts, building);
    }

    public object MakeRecord()
    {
        object record = Activator.CreateInstance(Type)!;
        foreach (var (member, value) in Values) Members.Set(member, record, value);
        return record;
    }

    public MethodInfo? FindMethod(string name, int arguments) => Members.FindMethod(Type, name, arguments, arguments);

    /// <summary>One for each field of the game's classes that can hold an element.</summary>
    static List<Slot> SlotsOf(Type type)
    {
        List<Slot> found = [];
        for (var owner = type; owner is not null && owner.Assembly != typeof(Component).Assembly; owner = owner.BaseType)
            foreach (var field in owner.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.IsInitOnly && Slot.CanHold(field.FieldType)) found.Add(new Slot(field));
        return found;
    }
}

/// <summary>A field of a class that can hold elements.</summary>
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

    /// <summary>The field is required: it is not nullable and the class does not initialise it.</summary>
    public bool IsNeededBy(Type owner) =>
        Nullability.Create(field).ReadState == NullabilityState.NotNull && field.GetValue(Activator.CreateInstance(owner)) is null;

    /// <summary>Elements, components, and plain classes whose own fields hold some.</summary>
    public static bool CanHold(Type type)
    {
        type = Values.ItemOf(type) ?? type;
        return IsElement(type) || IsRecord(type);
    }

    public static bool IsElement(Type type) => type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type);

    public bool HoldsRecords => !IsElement(wanted);

    static bool IsRecord(Type type) =>
        type is { IsClass: true, IsAbstract: false, IsGenericType: false } && type.Assembly != typeof(object).Assembly && type.GetConstructor([]) is not null
        && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Any(static field => IsElement(Values.ItemOf(field.FieldType) ?? field.FieldType));

    /// <summary>What is wrong with the elements that have the field's name, or null.</summary>
    public string? Check(IReadOnlyList<Part> parts)
    {
        if (!isList && parts.Count > 1) return $"{parts.Count} elements are named {Name}, but the field holds one {wanted.Name}";
        if (HoldsRecords) return null;
        foreach (var part in parts)
            if (!part.Carries(wanted) && !(isList && part.Children.Exists(child => child.Carries(wanted)))) return $"{Name} must be a {wanted.Name}, but is <{part.Source.Tag}>";
        return null;
    }

    public void Fill(object owner, Part[] parts, Building building)
    {
        if (!isList)
        {
            if (ItemOf(parts[0], building) is { } found) field.SetValue(owner, found);
            return;
        }

        var items = new List<object>();
        foreach (var part in parts)
        {
            if (ItemOf(part, building) is { } own) items.Add(own);
            else
                foreach (var child in part.Children)
                    if (ItemOf(child, building) is { } item) items.Add(item);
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

    object? ItemOf(Part part, Building building) => HoldsRecords ? building.RecordOf(part, wanted) : Find(building.Find(part.Index)!);

    object? Find(SceneObject made) => wanted == typeof(SceneObject) ? made : Building.ComponentOf(made, wanted);

    public override string ToString() => $"{wanted.Name} {field.DeclaringType!.Name}.{Name}";
}
