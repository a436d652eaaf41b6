using System.Reflection;

namespace Thornvale.Game.Battle.Core;

/// <summary>Registers a <see cref="BattleController"/> as the controller of a battle mode.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false, AllowMultiple = true)]
public sealed class BattleModeAttribute(eBattleMode mode) : Attribute
{
    static readonly Dictionary<(eBattleMode, int), Type> Controllers = (
        from type in ClassFinder.DerivedFrom(typeof(BattleController))
        from entry in type.GetCustomAttributes<BattleModeAttribute>()
        select ((entry.Mode, entry.Order), type)).ToDictionary();

    public eBattleMode Mode { get; } = mode;

    /// <summary>For SCENARIO, which has one controller for each story: the story's stage order.</summary>
    public int Order { get; set; }

    /// <returns>Null if no class is registered.</returns>
    public static Type? ControllerOf(eBattleMode mode, int order = 0) => Controllers.GetValueOrDefault((mode, order));

    public static IEnumerable<(int Order, Type Controller)> ControllersOf(eBattleMode mode) =>
        from entry in Controllers where entry.Key.Item1 == mode select (entry.Key.Item2, entry.Value);
}
