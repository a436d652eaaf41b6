using System.Reflection;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>
/// Registers a <see cref="Boss"/> class for a monster row's <c>prefab_key</c>; a class may have several. A class without the attribute
/// is registered under its name without "Boss".
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false, AllowMultiple = true)]
public sealed class BossTemplateAttribute(string key) : Attribute
{
    static readonly Dictionary<string, (Type Class, BossTemplateAttribute Template)> Bosses = (
        from type in ClassFinder.DerivedFrom(typeof(Boss))
        where !type.IsAbstract
        from entry in type.GetCustomAttributes<BossTemplateAttribute>().DefaultIfEmpty(new(type.Name[nameof(Boss).Length..]))
        select (Plain(entry.Key), (type, entry))).ToDictionary(StringComparer.OrdinalIgnoreCase);

    public string Key { get; } = key;

    /// <summary>The figure in content/figures/monsters, if it is not the key in snake case ("Dream_IceDragon" is "dream_ice_dragon").</summary>
    public string? Figure { get; set; }

    /// <summary>A factor on the usual size of bosses.</summary>
    public float Size { get; set; } = 1;

    /// <param name="key">Also in capitals, as the enumerations of portraits and cut-ins have it: "DREAM_ICE_DRAGON".</param>
    public static (Type Class, BossTemplateAttribute Template)? Find(string key) => Bosses.TryGetValue(Plain(key), out var boss) ? boss : null;

    static string Plain(string key) => key.Replace("_", "");
}
