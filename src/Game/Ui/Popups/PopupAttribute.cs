using System.Reflection;

namespace Thornvale.Game.Ui.Popups;

/// <summary>
/// Registers a class as the popup of a type; showing a type that has no class does nothing. A class may serve several types, each
/// with an instance of its own.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class PopupAttribute(ePopupType type) : Attribute
{
    Type? owner;

    public static IReadOnlyDictionary<ePopupType, PopupAttribute> All => field ??= Collect();

    public ePopupType Type { get; } = type;

    /// <summary>A constant of <see cref="PopupOrder"/>.</summary>
    public int Order { get; set; } = PopupOrder.Stacked;

    /// <summary>False for toasts and notices, which <see cref="PopupManager.StackCount"/> leaves out.</summary>
    public bool IsCounted { get; set; } = true;

    /// <summary>By default the name of the class. A template of another name adds the class to its root with with="...".</summary>
    public string? Template { get; set; }

    public static PopupAttribute? Of(ePopupType type) => All.GetValueOrDefault(type);

    /// <exception cref="InvalidOperationException">The class is registered for no type, or for several.</exception>
    public static ePopupType TypeOf<T>() where T : PopupBase =>
        Registered<T>.Types is [var only] ? only : throw new InvalidOperationException($"{typeof(T).Name} needs exactly one [Popup].");

    static Dictionary<ePopupType, PopupAttribute> Collect()
    {
        Dictionary<ePopupType, PopupAttribute> found = [];
        foreach (var type in ClassFinder.DerivedFrom(typeof(PopupBase)))
        {
            foreach (var entry in type.GetCustomAttributes<PopupAttribute>())
            {
                entry.owner = type;
                entry.Template ??= type.Name;
                found.Add(entry.Type, entry);
            }
        }
        return found;
    }

    static class Registered<T>
    {
        public static readonly ePopupType[] Types = [.. All.Values.Where(static entry => entry.owner == typeof(T)).Select(static entry => entry.Type)];
    }
}
