/*
 * Runs the guild raid, where damage is the result and every end counts as a victory. Init loads
 * the data, starts the hero's walk and spawns the boss without waiting for the walk.
 * AddTotalDamage feeds the score, whose Phase is the raid level. Fail and TimerOut both lead to
 * Victory, and GuildRaidBattleData then reads the level through IDamageRace.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The guild raid: the damage dealt to a boss that cannot fall sets the raid level. Time-out and death end it alike.</summary>
[BattleMode(eBattleMode.GUILDRAID)]
public sealed class GuildRaidBattleController : DungeonBattleController, IDamageRace
{
    public const float HERO_INTIAL_STAGE_IN_MOVE_X = 20;
    const float CameraTilt = 15, BossX = 7, WalkSeconds = 3.5f, WalkEndX = -4, ReadySeconds = .5f;

    /// <summary>
    /// The level is the id of the spec row that is found for the total damage.
    /// </summary>
    readonly DamageScore score = new(static damage => SpecCall.GetDungeonGuildRaid(damage).id);

    public Callbacks OnPhaseChanged => score.OnPhaseChanged;

    public BossGuildRaid? Boss { get; private set; }

    public double TotalDamage => score.Total;

    /// <summary>The raid level that has been reached.</summary>
    public int CurPhase => score.Phase;

    public override bool HasStick => false;

    public override (int Weak, int Strong)? BossElements =>
        GuildSystem.GuildRaidInfo?.bossSpec is { } boss ? (boss.weak_attribute, boss.reg_attribute) : null;

    protected override float VictoryDelay => 1;

    public override void Init()
    {
        // The data keeps this controller as its race and reads CurPhase when the stage is cleared.
        Load(new GuildRaidBattleData(this));
        SelectFirstWeapon();
        base.Init();
        CameraManager.ChangeMainCamRotationX(CameraTilt);
        HeroEffectSystem.UpdateEquippedGuardian();
        _ = WalkIn(-HERO_INTIAL_STAGE_IN_MOVE_X, WalkSeconds, WalkEndX, ReadySeconds);
        TryEnemySpawn();
    }

    public override GameTask Fail()
    {
        Victory();
        return GameTask.Done;
    }

    public override void TimerOut() => Victory();

    public override float CameraDepth(Vector3 center, bool isHero) => 3;

    public void AddTotalDamage(double damage) => score.Add(damage);

    void TryEnemySpawn()
    {
        Boss = (BossGuildRaid?)UnitSpawner.SpawnBoss(Dungeon.CurWaveSpawn, true);
        // Without a spawned boss the assignment is skipped.
        Boss?.Object.WorldPosition = new Vector3(BossX, 0, 0);
    }
}
