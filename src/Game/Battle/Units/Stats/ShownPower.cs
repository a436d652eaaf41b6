using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The hero's total power as the header shows it. The total power is that of the weapon in hand, with all buffs, and changes every few
/// seconds of a fight. The header keeps to one weapon: what has grown or was lost shows as soon as that is in hand. Only beside a notice or
/// the profile, which tell the total power of the moment, it repeats their number.
/// </summary>
public static class ShownPower
{
    /// <summary>A share of the power that is not worth a jump.</summary>
    const double Rounding = 1e-9;

    static PlayerWeapon? lastWeapons;

    /// <summary>The slot of the weapon that the header keeps to.</summary>
    static int slot;

    /// <summary>The total power when that weapon was last in hand, without buffs.</summary>
    static double lasting;

    static ShownPower() => StaticState.ResetBy(static () => (lastWeapons, Before, Value) = (null, 0, 0));

    /// <summary>What it was before it rose or fell to <see cref="Value"/>.</summary>
    public static double Before { get; private set; }

    public static double Value { get; private set; }

    /// <summary>Call when a notice or the profile tells the total power.</summary>
    public static void Repeat(double before, double now) => (Before, Value) = (before, now);

    /// <summary>Call at the end of each frame.</summary>
    internal static void Follow(HeroStatModule hero, double now)
    {
        // The loadout or the cards of such a battle end with it.
        if (InGameManager.IsUsePresetBattleMode || InGameManager.Battle is { DicVolatileEffect.Count: > 0 }) return;

        double power = hero.HasBuffs ? hero.GetLastingPower() : now;
        var weapons = PDManager.Data.Weapon;
        // In the dream he is another hero, with weapons of his own.
        bool isWorn = weapons == lastWeapons && weapons.EquippedItem(slot) is not null;
        bool hasNotice = PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER);
        double before = isWorn ? lasting : power;
        // It moves to a stronger weapon only after a notice of growth, so that it never rises by itself.
        if (!isWorn || weapons.SelectedIdx == slot || hasNotice && power > lasting)
            (lastWeapons, slot, lasting) = (weapons, weapons.SelectedIdx, power);
        if (hasNotice || PopupManager.IsOpened(ePopupType.PROFILE) || Math.Abs(lasting - Value) <= Rounding * lasting) return;
        Repeat(before, lasting);
    }
}
