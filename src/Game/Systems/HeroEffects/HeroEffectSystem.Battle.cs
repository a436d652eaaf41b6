using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.HeroEffects;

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
    public static void UpdateStageVolatileEffect()
    {
        const string key = "STAGE_VOLATILE";
        RemoveAllModifiersFromSource(key);
        var source = new Source(key, eStatLayerOrder.STAGE_VOLATILE);
        foreach (var effect in InGameManager.Battle?.DicVolatileEffect.Values ?? []) source.Add(effect.Type, effect.Value);
    }

    /// <summary>To be called with each change of the hero's costume.</summary>
    public static void UpdateAttributeCostumeBonus(int costumeID)
    {
        IsAttributeCostumeBonus = false;
        if (costumeID == 0 || SpecCall.GetCostumeByItemId(costumeID) is not { } costume) return;
        CurrWeaponType = (eWeaponType)(SpecCall.GetItemById(costumeID)?.sub_type ?? 0);
        OnWeaponTypeChanged.Raise();

        if (InGameManager.BattleMode is not (eBattleMode.ATTRIBUTE or eBattleMode.BOSSRAID)) return;
        IsAttributeCostumeBonus = costume.attribute == StageOrder;
        PopupManager.ShowTotalPower();
    }

    /// <inheritdoc cref="UpdateAttributeCostumeBonus"/>
    public static void UpdateBossRaidAttributeBonus(int curId)
    {
        BossRaidAttributeBonusState = eBossRaidAttributeBonusState.NONE;
        if (curId == 0 || SpecCall.GetCostumeByItemId(curId) is not { } costume || RaidBoss is not var (weak, strong)) return;
        if (costume.attribute == weak) BossRaidAttributeBonusState = eBossRaidAttributeBonusState.GOOD;
        else if (costume.attribute == strong) BossRaidAttributeBonusState = eBossRaidAttributeBonusState.BAD;
        PopupManager.ShowTotalPower();
    }

    /// <summary>To be called with each change of the hero's guardian.</summary>
    public static void UpdateAttributeGuardianBonus()
    {
        IsAttributeGuardianBonus = false;
        if (InGameManager.BattleMode != eBattleMode.ATTRIBUTE) return;
        IsAttributeGuardianBonus = PDManager.Data.Guardian.EquippedGuardian is { } guardian && guardian.Spec.attribute == StageOrder;
        PopupManager.ShowTotalPower();
    }

    /// <summary>In the dungeon of the elements it is the element.</summary>
    static int? StageOrder => InGameManager.Battle?.StageData?.SpecStage?.stage_order;

    /// <summary>The elements against which the raid's boss is weak and strong; none where no raid is fought.</summary>
    static (int Weak, int Strong)? RaidBoss => InGameManager.BattleMode switch
    {
        eBattleMode.GUILDRAID when GuildSystem.GuildRaidInfo?.bossSpec is { } boss => (boss.weak_attribute, boss.reg_attribute),
        eBattleMode.BOSSRAID when BossRaidSystem.CurrBossSpec is { } boss => (boss.weak_attribute, boss.reg_attribute),
        _ => null,
    };

    static float Bonus(eOption option) => SpecCall.Option(option) / 10_000f;

    static void ResetBattleBonuses()
    {
        OnWeaponTypeChanged.Clear();
        CurrWeaponType = default;
        IsAttributeCostumeBonus = IsAttributeGuardianBonus = false;
        BossRaidAttributeBonusState = eBossRaidAttributeBonusState.NONE;
    }
}
