using System.Reflection;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>One component of a template, or one record in a list, whose fields are bound to elements by name.</summary>
sealed class Scope(Type type, int part, Scope? outer)
{
    /// <summary>PERF: a list of cells opens a scope of the same class for each cell.</summary>
    static readonly Dictionary<Type, List<Slot>> EmptySlots = [];

    readonly List<Slot> slots = SlotsOf(type).ConvertAll(static slot => new Slot(slot));

    public Type Type { get; } = type;

    /// <summary>The element that carries the component.</summary>
    public int Part { get; } = part;

    public Scope? Outer { get; } = outer;
    public IReadOnlyList<Slot> Slots => slots;
    public bool IsRecord => !typeof(Component).IsAssignableFrom(Type);

    /// <summary>What attributes say about a record; those of components are settings of their element.</summary>
    public List<(MemberInfo Member, object Value)> Values { get; } = [];

    /// <returns>The field that has this name and now holds the element, if there is one.</returns>
    public Slot? Take(string name, Part part)
    {
        var slot = slots.Find(slot => slot.Name == name);
        slot?.Parts.Add(part);
        return slot;
    }

    /// <summary>Call when all elements have been taken and checked.</summary>
    public void DropEmptySlots()
    {
        slots.RemoveAll(static slot => slot.Parts.Count == 0);
        slots.TrimExcess();
        foreach (var slot in slots) slot.Parts.TrimExcess();
    }

    public object MakeRecord()
    {
        object record = Activator.CreateInstance(Type)!;
        foreach (var (member, value) in Values) Members.Set(member, record, value);
        return record;
    }

    public MethodInfo? FindMethod(string name, int arguments)
    {
        for (var owner = Type; owner is not null && owner != typeof(Component); owner = owner.BaseType)
            foreach (MethodInfo method in owner.GetMember(name, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.GetParameters().Length == arguments) return method;
        return null;
    }

    /// <summary>One for each field of the game's classes that can hold an element.</summary>
    static List<Slot> SlotsOf(Type type)
    {
        if (EmptySlots.TryGetValue(type, out var found)) return found;
        EmptySlots[type] = found = [];
        for (var owner = type; owner is not null && owner.Assembly != typeof(Component).Assembly; owner = owner.BaseType)
            foreach (var field in owner.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.IsInitOnly && Slot.CanHold(field.FieldType)) found.Add(new Slot(field));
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

    /// <summary>Makes an empty slot for the same field.</summary>
    public Slot(Slot other) => (field, Name, isList, wanted) = (other.field, other.Name, other.isList, other.wanted);

    public string Name { get; }
    public Type Wanted => wanted;
    public List<Part> Parts { get; } = [];

    /// <summary>The field is required: it is not nullable and the class does not initialise it.</summary>
    public bool IsNeeded(object probe) =>
        Nullability.Create(field).ReadState == NullabilityState.NotNull && field.GetValue(probe) is null;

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

    /// <summary>What is wrong with the elements found, or null.</summary>
    public string? Check()
    {
        if (!isList && Parts.Count > 1) return $"{Parts.Count} elements are named {Name}, but the field holds one {wanted.Name}";
        if (HoldsRecords) return null;
        foreach (var part in Parts)
            if (!part.Carries(wanted) && !(isList && part.Children.Exists(child => child.Carries(wanted)))) return $"{Name} must be a {wanted.Name}, but is <{part.Source.Tag}>";
        return null;
    }

    public void Fill(object owner, Building building)
    {
        if (!isList)
        {
            if (ItemOf(Parts[0], building) is { } found) field.SetValue(owner, found);
            return;
        }

        var items = new List<object>();
        foreach (var part in Parts)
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
