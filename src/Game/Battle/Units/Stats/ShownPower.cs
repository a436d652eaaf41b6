namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The hero's power as the header shows it. His total power is that of the weapon in hand, with all buffs, and changes every few seconds of a
/// fight. What is shown starts with that of the first weapon that he wears, and changes only when something has grown or was exchanged.
/// </summary>
public static class ShownPower
{
    /// <summary>Rounding that is not worth a jump.</summary>
    const double Tolerance = .001;

    static PlayerWeapon? lastWeapons;
    static int lastSlot;
    static double last;

    /// <summary>The first weapon when it was last in hand.</summary>
    static ItemDataWeapon? first;

    static ShownPower() => StaticState.ResetBy(static () => (lastWeapons, lastSlot, last, first, Value) = (null, 0, 0, null, 0));

    /// <summary>At the end of the previous frame.</summary>
    public static double Value { get; private set; }

    /// <summary>Call at the end of each frame.</summary>
    internal static void Follow(HeroStatModule hero)
    {
        double now = hero.GetLastingPower();
        var weapons = PDManager.Data.Weapon;
        (Value, lastWeapons, lastSlot, last) = (After(now), weapons, weapons.SelectedIdx, now);
        if (IsFirstInHand(weapons)) first = weapons.CurUsed;
    }

    /// <param name="now">The power with the weapon in hand.</param>
    static double After(double now)
    {
        var weapons = PDManager.Data.Weapon;
        // In the dream he is another hero, with weapons of his own.
        if (last <= 0 || weapons != lastWeapons) return now;
        bool isFirst = IsFirstInHand(weapons);
        if (isFirst && weapons.CurUsed != first) return now;
        bool isSameWeapon = weapons.SelectedIdx == lastSlot;
        double shown = isSameWeapon ? Value * now / last : Value;
        if (!isFirst) return shown;
        // The growth of another weapon alone may have raised it above this one's power. It comes back to that by rising less, and never falls.
        if (isSameWeapon && now > last && shown > now) shown = Math.Max(now, Value + (now - last) / 2);
        return shown < now * (1 + Tolerance) ? now : shown;
    }

    static bool IsFirstInHand(PlayerWeapon weapons)
    {
        int slot = 0;
        while (slot < PlayerWeapon.Slots - 1 && weapons.EquippedItem(slot) is null) slot++;
        return weapons.SelectedIdx == slot;
    }
}
