using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The guild raid: the damage dealt to a boss that cannot fall sets the raid level. Time-out and death end it alike.</summary>
[BattleMode(eBattleMode.GUILDRAID)]
public sealed class GuildRaidBattleController : DungeonBattleController, IDamageRace
{
    public const float HERO_INTIAL_STAGE_IN_MOVE_X = 20;
    const float CameraTilt = 15, BossX = 7, WalkSeconds = 3.5f, WalkEndX = -4, ReadySeconds = .5f;

    public Callbacks OnPhaseChanged { get; } = new();

    public BossGuildRaid? Boss { get; private set; }

    public double TotalDamage { get; private set; }

    /// <summary>The raid level that has been reached.</summary>
    public int CurPhase { get; private set; } = 1;

    protected override float VictoryDelay => 1;

    public override void Init()
    {
        StageData = new GuildRaidBattleData(this);
        SelectFirstWeapon();
        base.Init();
        CameraManager.ChangeMainCamRotationX(CameraTilt);
        HeroEffectSystem.UpdateEquippedGuardian();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    public override GameTask Fail()
    {
        Victory();
        return GameTask.Done;
    }

    public override void TimerOut() => Victory();

    public void AddTotalDamage(double damage)
    {
        TotalDamage += damage;
        int phase = SpecCall.GetDungeonGuildRaid(TotalDamage).id;
        if (phase == CurPhase) return;
        CurPhase = phase;
        OnPhaseChanged.Raise();
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        StartForcedWalkIn(-HERO_INTIAL_STAGE_IN_MOVE_X, WalkSeconds);
        TryEnemySpawn();
        await Wait.Until(static () => hero.Position.X > WalkEndX, token);
        EndForcedWalkIn();
        await Wait.Seconds(ReadySeconds, token);
        SettleCamera();
        StartFight();
    }

    void TryEnemySpawn()
    {
        Boss = (BossGuildRaid?)UnitSpawner.SpawnBoss(Dungeon.CurWaveSpawn, true);
        Boss?.Object.WorldPosition = new Vector3(BossX, 0, 0);
    }
}
