using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The hero's power as screens show it. His total power is that of the weapon in hand, with all buffs, and changes every few seconds of a
/// fight. What is shown belongs to the first weapon that he wears, and changes only when something has grown or was exchanged.
/// </summary>
public static class ShownPower
{
    /// <summary>Rounding that is left over when the first weapon is back in hand, and not worth a jump.</summary>
    const double Tolerance = .005;

    static (int Slot, int Buffs) last;

    /// <summary>What the power with the weapon in hand must be multiplied by.</summary>
    static double scale = 1;

    static ShownPower() => StaticState.ResetBy(static () => (last, scale) = (default, 1));

    /// <summary>At the end of the previous frame.</summary>
    public static double Value => HeroStatModule.lastHeroTotalPower * scale;

    /// <summary>With what has changed in this frame.</summary>
    public static double Current => (InGameManager.Hero?.StatModule.GetTotalPower() ?? 0) * scale;

    /// <summary>Call at the end of each frame.</summary>
    /// <param name="before">The total power at the end of the previous frame.</param>
    internal static void Follow(HeroStatModule hero, double before, double now)
    {
        var weapons = PDManager.Data.Weapon;
        var current = (Slot: weapons.SelectedIdx, Buffs: hero.ListBuff.Count);
        if (current != last && before > 0 && now > 0) scale *= before / now;
        last = current;
        if (current == (FirstSlot(weapons), 0) && Math.Abs(scale - 1) > Tolerance) scale = 1;
    }

    static int FirstSlot(PlayerWeapon weapons)
    {
        int slot = 0;
        while (slot < PlayerWeapon.Slots - 1 && weapons.EquippedItem(slot) is null) slot++;
        return slot;
    }
}
