using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The hero's total power as the header shows it: with the first of his weapons in hand, and without buffs. The total power itself changes
/// every few seconds of a fight, but this one only when something has grown or was lost.
/// </summary>
public static class ShownPower
{
    /// <summary>A share of the power that is not worth a jump.</summary>
    const double Rounding = 1e-9;

    /// <summary>The first weapon's stats, a new object after each change, and the costume that goes with it.</summary>
    static (PlayerWeapon? Weapons, object? Stats, ItemDataCostume? Costume) worn;

    /// <summary>The power when the weapon of each slot was last in hand.</summary>
    static readonly double[] known = new double[PlayerWeapon.Slots];

    static ShownPower() => StaticState.ResetBy(static () =>
    {
        Array.Clear(known);
        (worn, Before, Value) = (default, 0, 0);
    });

    /// <summary>What it was before it rose or fell to <see cref="Value"/>.</summary>
    public static double Before { get; private set; }

    public static double Value { get; private set; }

    /// <summary>Call at the end of each frame.</summary>
    internal static void Follow(HeroStatModule hero, double now)
    {
        // The loadout or the cards of such a battle end with it.
        if (InGameManager.IsUsePresetBattleMode || InGameManager.Battle is { DicVolatileEffect.Count: > 0 }) return;

        double power = hero.HasBuffs ? hero.GetLastingPower() : now;
        var weapons = PDManager.Data.Weapon;
        int slot = weapons.SelectedIdx, first = weapons.FirstSlot;
        var weapon = weapons.EquippedItem(first);
        var wornBefore = worn;
        worn = (weapons, weapon?.DicStatModifier, PDManager.Data.Costume.DicEquippedItem.GetValueOrDefault(weapon?.WeaponType ?? eWeaponType.NONE));
        bool isKnown = Math.Abs(power - known[slot]) <= Rounding * power;
        if (!isKnown) known[slot] = power;
        if (slot != first)
        {
            // PERF: he changes weapons every few seconds, mostly without having grown since the last time.
            if (worn == wornBefore && isKnown) return;
            power = hero.GetLastingPowerWith(first);
        }
        // In the dream he is another hero.
        if (Math.Abs(power - Value) > Rounding * power) (Before, Value) = (weapons == wornBefore.Weapons ? Value : power, power);
    }
}
