/*
 * Runs the boss raid, in which damage moves the boss through phases read from spec rows. AddDamage
 * collects the damage of the current phase and calls NextPhase when it is exceeded; that loads the
 * next row and plays the change, or ends the battle if there is none. Breaks put the boss to sleep
 * and wake it through callbacks, which have to respect a running phase change, marked by
 * IsPhaseChanging. The two ratio methods express damage and time left as whole numbers for the
 * score.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;
using static Thornvale.Game.Battle.Bosses.BossRaidBossFSMModule;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The boss raid: damage takes the dragon through its phases. The last phase or the time-out ends it with a score; death ends it without.</summary>
[BattleMode(eBattleMode.BOSSRAID)]
public sealed class BossRaidBattleController()
    : BreakBattleController(eOption.DUNGEON_BOSS_RAID_BREAK_AMOUNT, eOption.DUNGEON_BOSS_RAID_BREAK_TIMESCALE,
        eOption.DUNGEON_BOSS_RAID_SKILL_BREAKPOINT_UP, eOption.DUNGEON_BOSS_RAID_GUARDIAN_BREAKPOINT_UP), IPhasedDamageRace
{
    public static readonly float HERO_INTIAL_STAGE_IN_MOVE_X = 10;

    const int Whole = 10_000;
    const float WalkSeconds = 3.5f, ArrivalX = -1, ReadySeconds = .5f, BossX = 3, PhaseStepSeconds = 1.2f, PhaseEffectSeconds = 3, PhaseEffectScale = 1.538462f;

    static readonly Vector2 _minClamp = new(-5, -3), _maxClamp = new(5, 3);

    /// <summary>The difficulty at the start of the fight.</summary>
    int difficulty;

    /// <summary>Raised when a phase change is complete.</summary>
    public Callbacks OnPhaseChanged { get; } = new();

    /// <summary>Null until it has spawned.</summary>
    public new BossRaidBoss? Boss => (BossRaidBoss?)base.Boss;

    public int CurPhase { get; private set; } = 1;

    /// <summary>Null after the last phase.</summary>
    public SpecDungeonBossRaid? CurrSpec { get; private set; }

    /// <summary>
    /// The damage within the current phase; it starts again from 0 in the next.
    /// </summary>
    public double TotalDamage { get; private set; }

    public double PhaseHp => CurrSpec?.Hp ?? 0;

    public bool IsPhaseChanging { get; private set; }

    public override int? GuardianStart => 50;

    public override (int Weak, int Strong)? BossElements =>
        BossRaidSystem.CurrBossSpec is { } boss ? (boss.weak_attribute, boss.reg_attribute) : null;

    protected override float VictoryDelay => 1;

    protected override string FailReason => TimedOut;

    protected override bool CanBreak => !IsPhaseChanging;

    BossRaidBossFSMModule BossStates => (BossRaidBossFSMModule)Boss!.fsmModule!;

    /// <summary>
    /// The boss stays asleep once the battle is over or while a break still stuns it.
    /// </summary>
    bool MayWake => State != eBattleState.END && Boss is { IsStunnedByBreak: false };

    public override void Init()
    {
        Load(new BossRaidBattleData(this));
        // Must be set before RowOf is called, which looks the rows up by it. It stays fixed for
        // the fight even if the system's difficulty changes.
        difficulty = BossRaidSystem.Difficulty;
        CurrSpec = RowOf(CurPhase);
        SelectFirstWeapon();
        base.Init();
        HeroEffectSystem.UpdateEquippedGuardian();
        EndBreak();
        OnStartBreak.Add(PutToSleep);
        OnEndBreak.Add(WakeAfterBreak);
        _ = WalkIn(-HERO_INTIAL_STAGE_IN_MOVE_X, WalkSeconds, ArrivalX, ReadySeconds);
        CameraManager.Follower.SetClamp(true, _minClamp, _maxClamp);
        TryEnemySpawn();
    }

    public override void TimerOut() => Victory();

    public override float CameraDepth(Vector3 center, bool isHero) => 3;

    /// <summary>A phase ends when the damage exceeds its hit points; the surplus is lost.</summary>
    public void AddDamage(double damage)
    {
        // Damage during a phase change or after the last phase is not counted.
        if (IsPhaseChanging || CurrSpec is not { } phase) return;
        TotalDamage += damage;
        // Equal damage is not enough: with 1000 hit points, 1000 keeps the phase and 1001 ends it.
        if (TotalDamage <= phase.Hp) return;

        // The cap keeps the score exact: after the last of two phases the share comes to a full
        // 10,000.
        TotalDamage = phase.Hp;
        _ = NextPhase();
    }

    /// <summary>The damage dealt, in ten-thousandths of the hit points of the phases that were reached.</summary>
    public int GetHpRatioInt()
    {
        double first = RowOf(1)!.Hp;
        // With 1000 and 3000 hit points, 500 damage in phase 1 gives 5000. The same in phase 2
        // gives 1500 / 4000, or 3750, as phase 1 counts in full.
        return InTenThousandths(CurPhase == 1 ? TotalDamage / first : (first + TotalDamage) / (first + RowOf(2)!.Hp));
    }

    /// <summary>The time left, in ten-thousandths.</summary>
    public int GetTimeRatioInt()
    {
        var timer = Dungeon.GetTimer()!;
        // With 30 of 120 seconds left this gives 2500.
        return InTenThousandths(timer.LeftCoolTime / timer.GetCoolTime());
    }

    protected override GameTask PlayVictory(CancellationToken token)
    {
        PutToSleep();
        return base.PlayVictory(token);
    }

    /// <summary>
    /// Limits the share to 0 to 1 and cuts off the rest after the fourth decimal.
    /// </summary>
    static int InTenThousandths(double share) => (int)(Math.Clamp((float)share, 0, 1) * Whole);

    SpecDungeonBossRaid? RowOf(int phase) => SpecCall.GetSpecDungeonBossRaid(difficulty, phase);

    void TryEnemySpawn()
    {
        // The base property holds the boss; the one declared here only narrows its type. A missing
        // boss throws at once, since the lines below need it.
        base.Boss = (BossRaidBoss?)UnitSpawner.SpawnBoss(Dungeon.CurWaveSpawn, true)
            ?? throw new InvalidOperationException("The raid's wave needs exactly one spawn row.");
        Boss!.Object.WorldPosition = new Vector3(BossX, 0, 0);
        Boss.ShowPhase(CurPhase);
    }

    async GameTask NextPhase()
    {
        // No row for the next number means that the last phase is over. CurrSpec is then null,
        // which also stops AddDamage.
        CurrSpec = RowOf(++CurPhase);
        if (CurrSpec is null)
        {
            Victory();
            return;
        }

        // Only leaving the mode cancels it; the next battle resets the locks.
        var token = NewToken(nameof(NextPhase));
        (IsPhaseChanging, TotalDamage) = (true, 0);
        hero.fsmModule!.SetLock(true);
        hero.fsmModule.ChangeState(eUnitState.IDLE);
        BossStates.SetLock(true);
        BossStates.ChangeCustomState(eCustomState.Sleep);
        await Wait.Seconds(PhaseStepSeconds, token);

        Boss!.ShowPhase(CurPhase);
        BossStates.SetLock(false);
        // The time may have run out or a break may have begun its stun during the wait, so waking
        // is tested anew here and again at the end.
        if (MayWake) BossStates.ChangeCustomState(eCustomState.Wake);
        SkillFx.Show(ePoolFXType.FX_RaidDragon_Phase_2, Boss.SeenPosition, PhaseEffectSeconds).ScaleBy(PhaseEffectScale);
        await Wait.Seconds(PhaseStepSeconds, token);

        // Listeners run while IsPhaseChanging is still true, but already see the new CurPhase and
        // CurrSpec.
        OnPhaseChanged.Raise();
        IsPhaseChanging = false;
        hero.fsmModule.SetLock(false);
        // Also covers a break that ended during the change, when WakeAfterBreak did nothing. If
        // the stun lasts longer, WakeAfterBreak wakes the boss later, as IsPhaseChanging is false
        // by then.
        if (MayWake) BossStates.ChangeState(eUnitState.IDLE);
    }

    void PutToSleep()
    {
        // Called by a break and by the victory, so it must allow for a boss that is missing or
        // already asleep.
        if (Boss is not null && !BossStates.IsAsleep) BossStates.ChangeCustomState(eCustomState.Sleep);
    }

    /// <summary>A running phase change wakes the dragon itself.</summary>
    void WakeAfterBreak()
    {
        if (MayWake && !IsPhaseChanging && BossStates.IsAsleep) BossStates.ChangeCustomState(eCustomState.Wake);
    }
}
