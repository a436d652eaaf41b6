using System.Reflection;
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Storage;

/// <summary>Finds the classes and members that content files name.</summary>
static class Members
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Assembly Engine = typeof(Component).Assembly;

    /// <summary>By name. Null for an assembly that does not use the engine.</summary>
    static readonly Dictionary<Assembly, ILookup<string, Type>?> Classes = [];

    /// <summary>A component class by its name, among all that is loaded.</summary>
    public static Type? FindClass(string name) => FindClass(name, typeof(Component));

    /// <summary>A class by its name that derives from another one and can be made without arguments.</summary>
    public static Type? FindClass(string name, Type kind)
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!Classes.TryGetValue(assembly, out var classes))
                Classes[assembly] = classes = UsesEngine(assembly) ? assembly.GetTypes().ToLookup(static type => type.Name) : null;
            foreach (var type in classes?[name] ?? [])
                if (kind.IsAssignableFrom(type) && !type.IsAbstract && type.GetConstructor([]) is not null) return type;
        }
        return null;

        static bool UsesEngine(Assembly assembly) => assembly == Engine
            || (!assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(static used => used.FullName == Engine.FullName));
    }

    /// <summary>
    /// The settable property or field that an attribute names, whatever the case of its first letter. "repeating" may stand for
    /// IsRepeating, "markup" for HasMarkup, "click" for Clicked, "font" for FontSize. Classes of the game may have private fields set, engine classes not.
    /// </summary>
    public static MemberInfo? Find(Type type, string attribute)
    {
        string name = char.ToUpperInvariant(attribute[0]) + attribute[1..];
        string[] forms = [name, "Is" + name, "Has" + name, name + "ed", name + "d", name + "Size"];
        foreach (string form in forms)
            for (var owner = type; owner is not null && owner != typeof(Component); owner = owner.BaseType)
                if (FindOwn(owner, form) is { } found) return found;
        return null;
    }

    /// <summary>The component's method of this name with so many parameters, private ones included.</summary>
    public static MethodInfo? FindMethod(Type? type, string name, int least, int most)
    {
        for (var owner = type; owner is not null && owner != typeof(Component); owner = owner.BaseType)
            foreach (MethodInfo method in owner.GetMember(name, MemberTypes.Method, Any))
                if (method.GetParameters().Length is var count && count >= least && count <= most) return method;
        return null;
    }

    public static Type TypeOf(MemberInfo member) => member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType;

    public static void Set(MemberInfo member, object target, object? value)
    {
        if (member is PropertyInfo property) property.SetValue(target, value);
        else ((FieldInfo)member).SetValue(target, value);
    }

    /// <summary>The attribute names that a class accepts, for error messages.</summary>
    public static IEnumerable<string> NamesOf(Type type)
    {
        for (var owner = type; owner is not null && owner != typeof(Component) && owner != typeof(Visual); owner = owner.BaseType)
            foreach (var property in owner.GetProperties(Any))
                if (property.SetMethod is { IsPublic: true }) yield return char.ToLowerInvariant(property.Name[0]) + property.Name[1..];
    }

    static MemberInfo? FindOwn(Type owner, string name)
    {
        // PERF: listing all members would keep a description of each, inherited ones included, for every class.
        bool isEngine = owner.Assembly == typeof(Component).Assembly;
        foreach (PropertyInfo property in owner.GetMember(name, MemberTypes.Property, Any | BindingFlags.IgnoreCase))
            if (property.SetMethod is { } set && (set.IsPublic || !isEngine)) return property;
        if (isEngine) return null;
        foreach (FieldInfo field in owner.GetMember(name, MemberTypes.Field, Any | BindingFlags.IgnoreCase))
            if (!field.IsInitOnly) return field;
        return null;
    }
}
