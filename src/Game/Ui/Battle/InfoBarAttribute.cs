using System.Reflection;
using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Registers an <see cref="IInfoBar"/> as the bar of a battle mode. Its template is named like the class.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InfoBarAttribute(eBattleMode mode) : Attribute
{
    static readonly Dictionary<eBattleMode, string> TemplateNames = (
        from type in ClassFinder.DerivedFrom(typeof(IInfoBar))
        let entry = type.GetCustomAttribute<InfoBarAttribute>()
        where entry is not null
        select (entry.Mode, type.Name)).ToDictionary();

    public eBattleMode Mode { get; } = mode;

    /// <returns>Null if no class is registered.</returns>
    public static string? TemplateOf(eBattleMode mode) => TemplateNames.GetValueOrDefault(mode);
}
