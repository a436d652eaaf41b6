namespace Thornvale.Game.Systems;

/// <content>Bonuses that depend on the battle that is being fought.</content>
public static partial class HeroEffectSystem
{
    /// <summary>Raised when the hero takes another weapon with its costume.</summary>
    public static Callbacks OnWeaponTypeChanged { get; } = new();

    /// <summary>Of the costume in use.</summary>
    public static eWeaponType CurrWeaponType { get; private set; }

    /// <summary>The costume in use has the element of the stage.</summary>
    public static bool IsAttributeCostumeBonus { get; private set; }

    /// <summary>The guardian has the element of the stage.</summary>
    public static bool IsAttributeGuardianBonus { get; private set; }

    /// <summary>The costume in use against the weakness and the strength of the raid's boss.</summary>
    public static eBossRaidAttributeBonusState BossRaidAttributeBonusState { get; private set; }

    public static double GetAttributeGuardianBonusMuliplied(double value) => value * Bonus(eOption.DUNGEON_ATTRIBUTE_GUARDIAN_BONUS) + value;

    public static double GetAttributeCostumeBonusMultiplied(double value) => value * Bonus(eOption.DUNGEON_ATTRIBUTE_COSTUME_BONUS) + value;

    /// <summary>What the battle itself gives for its time, like the cards of the monster dungeon.</summary>
    public static void UpdateStageVolatileEffect() { }

    /// <summary>To be called with each change of the hero's costume.</summary>
    public static void UpdateAttributeCostumeBonus(int costumeID) { }

    /// <inheritdoc cref="UpdateAttributeCostumeBonus"/>
    public static void UpdateBossRaidAttributeBonus(int curId) { }

    /// <summary>To be called with each change of the hero's guardian.</summary>
    public static void UpdateAttributeGuardianBonus() { }

    static float Bonus(eOption option) => SpecCall.Option(option) / 10_000f;

    static void ResetBattleBonuses()
    {
        OnWeaponTypeChanged.Clear();
        CurrWeaponType = default;
        IsAttributeCostumeBonus = IsAttributeGuardianBonus = false;
        BossRaidAttributeBonusState = eBossRaidAttributeBonusState.NONE;
    }
}
