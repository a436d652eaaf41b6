using System.Reflection;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Registers a <see cref="TabContentBase"/> class as the page of a bottom tab. Its template has the name of the class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TabContentAttribute(eTabMenuType type) : Attribute
{
    public static IReadOnlyDictionary<eTabMenuType, Type> Pages => field ??= ClassFinder.DerivedFrom(typeof(TabContentBase))
        .Where(static page => page.IsDefined(typeof(TabContentAttribute)))
        .ToDictionary(static page => page.GetCustomAttribute<TabContentAttribute>()!.Type);

    public eTabMenuType Type { get; } = type;
}
