using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>
/// A boss of the dream. It never moves or attacks: the <see cref="BossDreamGuardianBase"/> plays its skill. The controller places it,
/// starts its entrance and ends the fight.
/// </summary>
[BossTemplate("Dream_Phoenix", Size = 1.9f)]
[BossTemplate("Dream_IceDragon", Size = 1.9f)]
[BossTemplate("Dream_Kirin", Size = 1.9f)]
public sealed class BossDream : Boss
{
    const string AppearMotion = "Appear";
    const float ShowDelay = .1f, LandDelay = .4f;

    internal override Type StateMachine => typeof(BossDreamFSMModule);
    internal override Type StatModuleType => typeof(BossDreamStatModule);
    internal override Type UIModuleType => typeof(DreamBossUIModule);
    internal override bool WaitsForTurn => true;

    public SkillBase? GetActiveSkillData() => skillController!.DicSkill.GetValueOrDefault(eSkillSlotType.ACTIVE_1);

    public override void Init()
    {
        base.Init();
        Body.SetActive(false);
        SetForceMoveLock(true);
        DeathFx = "";
    }

    /// <summary>The entrance replaces the usual spawn effect.</summary>
    public override void SpawnAction() { }

    public void ShowSequence()
    {
        Body.SetActive(false);
        BossSequencePending = true;
        LockUnit(ShowDelay + LandDelay);
        SetCollider(false);
        Tweens.Sequence().Pause(ShowDelay).Call(ShowBody).Pause(LandDelay).Call(Land).Tween.Replaces(AppearTween).OnDone(EndEntrance);
    }

    public override void KillUnit(DamageData? data)
    {
        Fall();
        Guard.Run(StageDrops.PayBoss, this);
        MissionConditionSystem.ReportMission(eMissionType.KILL_BOSS, 1);
        PDManager.Data.AlwaysSave.AddEnemyKillCount();
        bool isLast = isControlBattleEnvironment && UnitSpawner.ListAlivedEnemy.Count == 0;
        StartEnd(isLast ? "" : null, eSpeechBubbleSpeakerType.NORMAL);
        InGameManager.Battle?.OnKillEnemy();
    }

    protected override void Update()
    {
        base.Update();
        if (!Death) FaceHero();
    }

    /// <summary>Its state machine doesn't turn it.</summary>
    void FaceHero() => Anim!.SetFlip(SeenPosition.X > InGameManager.Hero!.Position.X);

    void ShowBody()
    {
        Body.SetActive(true);
        FaceHero();
        Anim!.PlayerCustomAnim(AppearMotion, false, 1);
        Anim.Get<Figure>()!.Puppet.Queue(nameof(eAnimKey.Idle), loop: true);
    }

    void Land()
    {
        CameraManager.FlashEffect();
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        KillAllEnemy();
    }

    void EndEntrance()
    {
        SetCollider(true);
        BossSequencePending = false;
    }
}

/// <summary>Makes no decisions; it only recovers from a stun or a freeze.</summary>
public sealed class BossDreamFSMModule : UnitFSMModule
{
    protected override void UpdateStunState()
    {
        if (IsAwake) ChangeState(eUnitState.IDLE);
    }
}

/// <summary>Each of n bosses has its full health and one n-th of every other stat.</summary>
public sealed class BossDreamStatModule : UnitStatModule
{
    public override void SetBaseValue()
    {
        var battle = InGameManager.Battle;
        int bosses = Math.Max(1, (battle as DreamBattleController)?.BossCount ?? 1);
        foreach (var (stat, value) in SpecCall.GetStatById(((Enemy)unit).SpecMonster!.stat_id)!.DicStat)
            SetBaseValue(stat, value * (battle?.StageData?.GetStatMultiplier(stat) ?? 1) / (stat == eStat.max_hp ? 1 : bosses));
    }
}
