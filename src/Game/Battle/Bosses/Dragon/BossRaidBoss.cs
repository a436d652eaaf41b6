using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The raid's dragon. It cannot be hurt or moved; its battle counts the damage, and its own hits deal the attack of the current phase.</summary>
[BossTemplate("RaidDragon", Figure = "raid_dragon_fire")]
public sealed class BossRaidBoss() : BreakableBoss(eOption.DUNGEON_BOSS_RAID_BREAK_DURATION)
{
    /// <summary>Ends any phase, and still leaves room for further sums.</summary>
    const double ForcedDamage = 1.7976931616500308e307;

    const string CommonSkin = "3", Fire = "fire";

    float weakValue, regValue;

    public static new float BreakDuration => SpecCall.Option(eOption.DUNGEON_BOSS_RAID_BREAK_DURATION) * .001f;

    public SceneObject TrJawUnder { get; private set; } = null!;
    public SceneObject TrMouth { get; private set; } = null!;

    /// <summary>The effects of the third skill's wind-up and of its strike.</summary>
    public string Fx_3 => "FX_RaidDragon_Atk3";

    /// <inheritdoc cref="Fx_3"/>
    public string Fx_3_2 => "FX_RaidDragon_Atk3_2";

    internal override Type StateMachine => typeof(BossRaidBossFSMModule);

    static BossRaidBattleController Raid => (BossRaidBattleController)InGameManager.Battle!;

    /// <summary>The dragon has the colours of the element that it resists.</summary>
    public static string FigureOf(SpecBossRaidBoss? boss) => $"monsters/raid_dragon_{ElementOf(boss)}";

    public static string PortraitOf(SpecBossRaidBoss? boss) => "headers/dragon" + (ElementOf(boss) == Fire ? "" : "_" + ElementOf(boss));

    public override void Init()
    {
        var boss = BossRaidSystem.CurrBossSpec;
        Anim!.Get<Figure>()!.Show(FigureOf(boss));
        Anim.moveName = Anim.idleName;
        base.Init();
        (weakValue, regValue) = ((boss?.weak_value ?? 0) / 10_000f, (boss?.reg_value ?? 0) / 10_000f);
        Anim.SetFlip(true);
        Anim.SetFlipLock(true);
    }

    /// <summary>No spawn effect: the dragon is already there when the hero walks in.</summary>
    public override void SpawnAction() { }

    /// <summary>Shows an attack's effect in the dragon's element. The fire dragon's effects have no suffix.</summary>
    public SceneObject ShowEffect(string effect, Vector3 at)
    {
        string element = ElementOf(BossRaidSystem.CurrBossSpec);
        var shown = FXManager.PoolSpawnFx(element == Fire ? effect : $"{effect}_{element}", EffectTime);
        shown.WorldPosition = at;
        return shown;
    }

    public void ShowPhase(int phase) => Anim!.Get<Figure>()!.Puppet.Wear(phase.ToString(), CommonSkin);

    public override void Attack(DamageData data, UnitBase? enemy = null)
    {
        if (Raid.CurrSpec is not { } phase) return;
        data.damage = phase.Atk;
        base.Attack(data, enemy);
    }

    public override bool Damage(DamageData data, bool isForce)
    {
        data.isAttack = false;
        data.damage *= 1 + HeroEffectSystem.ValueRate(eHeroEffect.BOSS_DAMAGE_UP);
        data.damage += data.damage * HeroEffectSystem.BossRaidAttributeBonusState switch
        {
            eBossRaidAttributeBonusState.GOOD => weakValue,
            eBossRaidAttributeBonusState.BAD => -regValue,
            _ => 0,
        };
        if (isForce) data.damage = ForcedDamage;

        Raid.AddDamage(data.damage);
        return base.Damage(data, false);
    }

    /// <summary>This boss cannot be pulled.</summary>
    public override void MovePull(Vector3 goal, float duration, bool canOverride) { }

    public override GameTask ForceMove(Vector3 goal, float duration, Action? onUpdate = null, Action? onComplete = null, bool isTween = false) =>
        GameTask.Done;

    protected override void Created()
    {
        TrJawUnder = AddSpot("chin");
        TrMouth = AddSpot("mouth");
    }

    /// <summary>It keeps its colours, and its battle puts it to sleep.</summary>
    protected override void ShowBrokenPose(bool isBroken) { }

    static string ElementOf(SpecBossRaidBoss? boss) => (eAttributeType?)boss?.reg_attribute switch
    {
        eAttributeType.ICE => "ice",
        eAttributeType.LIGHTNING => "lightning",
        _ => Fire,
    };
}
