using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.HeroEffects;

/// <content>Bonuses that depend on the running battle.</content>
public static partial class HeroEffectSystem
{
    /// <summary>Raised when the hero switches to a weapon that has a costume.</summary>
    public static Callbacks OnWeaponTypeChanged { get; } = new();

    /// <summary>The weapon type of the costume in use.</summary>
    public static eWeaponType CurrWeaponType { get; private set; }

    /// <summary>The costume in use has the element of the stage.</summary>
    public static bool IsAttributeCostumeBonus { get; private set; }

    /// <summary>The guardian has the element of the stage.</summary>
    public static bool IsAttributeGuardianBonus { get; private set; }

    /// <summary>How the element of the costume in use compares with the raid boss's weakness and resistance.</summary>
    public static eBossRaidAttributeBonusState BossRaidAttributeBonusState { get; private set; }

    public static double GetAttributeGuardianBonusMuliplied(double value) => value * Bonus(eOption.DUNGEON_ATTRIBUTE_GUARDIAN_BONUS) + value;

    public static double GetAttributeCostumeBonusMultiplied(double value) => value * Bonus(eOption.DUNGEON_ATTRIBUTE_COSTUME_BONUS) + value;

    /// <summary>Rebuilds the effects that last for one battle, such as the card buffs of the monster dungeon.</summary>
    public static void UpdateStageVolatileEffect()
    {
        const string key = "STAGE_VOLATILE";
        RemoveAllModifiersFromSource(key);
        var source = new Source(key, eStatLayerOrder.STAGE_VOLATILE);
        foreach (var effect in InGameManager.Battle?.DicVolatileEffect.Values ?? []) source.Add(effect.Type, effect.Value);
    }

    /// <summary>Call whenever the hero's costume changes.</summary>
    public static void UpdateAttributeCostumeBonus(int costumeID)
    {
        IsAttributeCostumeBonus = false;
        if (costumeID == 0 || SpecCall.GetCostumeByItemId(costumeID) is not { } costume) return;
        CurrWeaponType = (eWeaponType)(SpecCall.GetItemById(costumeID)?.sub_type ?? 0);
        OnWeaponTypeChanged.Raise();

        if (InGameManager.Battle?.CostumeElement is not { } element) return;
        IsAttributeCostumeBonus = costume.attribute == element;
        PopupManager.ShowTotalPower();
    }

    /// <inheritdoc cref="UpdateAttributeCostumeBonus"/>
    public static void UpdateBossRaidAttributeBonus(int curId)
    {
        BossRaidAttributeBonusState = eBossRaidAttributeBonusState.NONE;
        if (curId == 0 || SpecCall.GetCostumeByItemId(curId) is not { } costume || InGameManager.Battle?.BossElements is not var (weak, strong)) return;
        if (costume.attribute == weak) BossRaidAttributeBonusState = eBossRaidAttributeBonusState.GOOD;
        else if (costume.attribute == strong) BossRaidAttributeBonusState = eBossRaidAttributeBonusState.BAD;
        PopupManager.ShowTotalPower();
    }

    /// <summary>Call whenever the hero's guardian changes.</summary>
    public static void UpdateAttributeGuardianBonus()
    {
        IsAttributeGuardianBonus = false;
        if (InGameManager.Battle?.GuardianElement is not { } element) return;
        IsAttributeGuardianBonus = PDManager.Data.Guardian.EquippedGuardian is { } guardian && guardian.Spec.attribute == element;
        PopupManager.ShowTotalPower();
    }

    static float Bonus(eOption option) => SpecCall.Option(option) / 10_000f;

    static void ResetBattleBonuses()
    {
        OnWeaponTypeChanged.Clear();
        CurrWeaponType = default;
        IsAttributeCostumeBonus = IsAttributeGuardianBonus = false;
        BossRaidAttributeBonusState = eBossRaidAttributeBonusState.NONE;
    }
}
