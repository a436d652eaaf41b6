using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The hero's total power as the header repeats it. The total power is that of the weapon in hand, with all buffs, and changes every few
/// seconds of a fight. The header repeats it only when something has grown or was exchanged, and whenever another screen tells it.
/// </summary>
public static class ShownPower
{
    /// <summary>A share of the power that is not worth a jump.</summary>
    const double Rounding = 1e-9;

    /// <summary>By slot, the weapons that were worn when one was last taken up for the first time.</summary>
    static readonly ItemDataWeapon?[] known = new ItemDataWeapon?[PlayerWeapon.Slots];

    static PlayerWeapon? lastWeapons;
    static int lastSlot;
    static double lastLasting;

    /// <summary>The total power before a change that has not been repeated yet.</summary>
    static double? held;

    static ShownPower() => StaticState.ResetBy(static () => (lastWeapons, held, Before, Value) = (null, null, 0, 0));

    /// <summary>The total power before it rose or fell to <see cref="Value"/>.</summary>
    public static double Before { get; private set; }

    public static double Value { get; private set; }

    /// <summary>Call when a screen tells the total power.</summary>
    public static void Repeat(double before, double now) => (Before, Value, held) = (before, now, null);

    /// <summary>Call at the end of each frame.</summary>
    /// <param name="before">The total power at the end of the previous frame.</param>
    internal static void Follow(HeroStatModule hero, double before, double now)
    {
        // The loadout of such a battle ends with it.
        if (InGameManager.IsUsePresetBattleMode) return;

        double lasting = hero.HasBuffs ? hero.GetLastingPower() : now;
        var weapons = PDManager.Data.Weapon;
        int slot = weapons.SelectedIdx;
        // In the dream he is another hero, with weapons of his own.
        bool isOtherHero = weapons != lastWeapons, isNewWeapon = weapons.CurUsed != known[slot];
        if (isOtherHero) Repeat(now, now);
        else if (now != Value && (isNewWeapon || slot == lastSlot && Math.Abs(lasting - lastLasting) > Rounding * lasting)) held ??= before;
        if (isOtherHero || isNewWeapon)
            for (int i = 0; i < known.Length; i++) known[i] = weapons.EquippedItem(i);

        // Beside an open notice the header keeps the same number.
        if (held is { } begin && !PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER)) Repeat(begin, now);
        (lastWeapons, lastSlot, lastLasting) = (weapons, slot, lasting);
    }
}
