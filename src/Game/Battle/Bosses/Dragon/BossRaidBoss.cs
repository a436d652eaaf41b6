using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The raid's dragon. Its hits deal the attack of the current phase.</summary>
[BossTemplate("RaidDragon", Figure = "raid_dragon_fire")]
public sealed class BossRaidBoss : BreakableBoss
{
    /// <summary>Ends any phase, and still leaves room for further sums.</summary>
    const double ForcedDamage = 1.7976931616500308e307;

    const string CommonSkin = "3", Fire = "fire";

    public static float BreakDuration => SpecCall.Option(eOption.DUNGEON_BOSS_RAID_BREAK_DURATION) * .001f;

    public override float BreakSeconds => BreakDuration;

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
        SetRaidElements(boss?.weak_value ?? 0, boss?.reg_value ?? 0);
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
        data.damage = InRaid(data.damage);
        if (isForce) data.damage = ForcedDamage;

        Raid.AddDamage(data.damage);
        return base.Damage(data, false);
    }

    protected override void Created()
    {
        TrJawUnder = AddSpot("chin");
        TrMouth = AddSpot("mouth");
        CloseCaveBehind();
    }

    /// <summary>It keeps its colours, and its battle puts it to sleep.</summary>
    protected override void ShowBrokenPose(bool isBroken) { }

    /// <summary>
    /// A wall keeps the hero in front of the dragon, which never turns and would breathe away from him. It begins behind the dragon's
    /// position, because some skills need a free line to their target.
    /// </summary>
    void CloseCaveBehind()
    {
        const float gap = .01f, depth = 16, width = 100;
        var wall = new SceneObject("Wall", Object) { Position = new Vector3(gap + depth / 2, 0, 0) }.Add<BoxCollider>();
        wall.Layer = BattleLayers.Wall;
        wall.Size = new Vector3(depth, width, width);
    }

    static string ElementOf(SpecBossRaidBoss? boss) => (eAttributeType?)boss?.reg_attribute switch
    {
        eAttributeType.ICE => "ice",
        eAttributeType.LIGHTNING => "lightning",
        _ => Fire,
    };
}
