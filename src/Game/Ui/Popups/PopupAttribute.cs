using System.Reflection;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Makes a class the popup of a type. A type without one opens nothing.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PopupAttribute(ePopupType type) : Attribute
{
    static Dictionary<ePopupType, PopupAttribute>? registry;

    public static IReadOnlyDictionary<ePopupType, PopupAttribute> All => registry ??= Collect();

    public ePopupType Type { get; } = type;

    /// <summary>One of <see cref="PopupOrder"/>.</summary>
    public int Order { get; set; } = PopupOrder.Stacked;

    /// <summary>False for what only passes by, see <see cref="PopupManager.StackCount"/>.</summary>
    public bool IsCounted { get; set; } = true;

    /// <summary>The name of the class, and so of its template.</summary>
    public string? Template { get; private set; }

    public static PopupAttribute? Of(ePopupType type) => All.GetValueOrDefault(type);

    static Dictionary<ePopupType, PopupAttribute> Collect()
    {
        Dictionary<ePopupType, PopupAttribute> found = [];
        foreach (var type in typeof(PopupBase).Assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(PopupBase)) || type.GetCustomAttribute<PopupAttribute>() is not { } entry) continue;
            entry.Template = type.Name;
            found.Add(entry.Type, entry);
        }
        return found;
    }
}
