/*
 * Runs a damage race against one crystal. Init hands this controller to the battle data as its
 * damage source and starts MoveStageIn, which opens the fight and places the crystal. Damage is
 * collected through AddTotalDamage, and the data reads the total when the rewards are granted, so
 * the score has to outlast the fight.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The attribute dungeon: deal as much damage as possible to a crystal. Time-out and death both count as a clear.</summary>
[BattleMode(eBattleMode.ATTRIBUTE)]
public sealed class AttributeBattleController()
    : BreakBattleController(eOption.DUNGEON_ATTRIBUTE_BREAK_AMOUNT, eOption.DUNGEON_ATTRIBUTE_BREAK_TIMESCALE,
        eOption.DUNGEON_ATTRIBUTE_SKILL_BREAKPOINT_UP, eOption.DUNGEON_ATTRIBUTE_GUARDIAN_BREAKPOINT_UP), IDamageRace
{
    const float CameraTilt = 15, CrystalX = 7;

    /// <summary>
    /// The score looks up the spec row for a damage figure by its id; the phase, the total and the
    /// phase callbacks exposed below come from this one object.
    /// </summary>
    readonly DamageScore score = new(static damage => SpecCall.GetDungeonAttribute(damage).id);

    public Callbacks OnPhaseChanged => score.OnPhaseChanged;

    public double TotalDamage => score.Total;

    public int CurPhase => score.Phase;

    public override int? GuardianElement => CostumeElement;

    public override int? GuardianStart => SpecCall.Option(eOption.MAX_GUARDIAN_GUAGE_POINT);

    protected override float VictoryDelay => 1;

    public override void Init()
    {
        Load(new AttributeBattleData(this));
        SelectFirstWeapon();
        EndBreak();
        base.Init();
        CameraManager.ChangeMainCamRotationX(CameraTilt);
        HeroEffectSystem.UpdateEquippedGuardian();
        _ = MoveStageIn(NewToken(CTS_PROGRESS));
    }

    /// <summary>
    /// Death starts the victory and returns a finished task, so a caller that awaits it goes on at
    /// once.
    /// </summary>
    public override GameTask Fail()
    {
        Victory();
        return GameTask.Done;
    }

    public override void TimerOut() => Victory();

    /// <summary>The farther the hero is from the crystal, the more the camera must show.</summary>
    public override float CameraDepth(Vector3 center, bool isHero) => Math.Clamp(2 * Vector3.Distance(hero.Position, center) - 3, -3, 8);

    public override Vector3 CameraLead(Vector3 lead) => Vector3.Zero;

    public void AddTotalDamage(double damage) => score.Add(damage);

    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        await Wait.Seconds(1, token);
        Say("R_AutoSpeech_DUNGEON_ATTRIBUTE_ENTER_");
        StartFight();
        TryEnemySpawn();
    }

    /// <summary>
    /// The spawn may yield null. The cast lets that through and the move is skipped, so Boss stays
    /// null; a boss of another type would make the cast throw.
    /// </summary>
    void TryEnemySpawn()
    {
        Boss = (BossAttributeCristal?)UnitSpawner.SpawnBoss(Dungeon.CurWaveSpawn, true);
        Boss?.Object.WorldPosition = new Vector3(CrystalX, 0, 0);
    }
}
