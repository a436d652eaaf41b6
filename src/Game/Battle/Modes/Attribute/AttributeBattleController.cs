using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The attribute dungeon: deal as much damage as possible to a crystal. Time-out and death both count as a clear.</summary>
[BattleMode(eBattleMode.ATTRIBUTE)]
public sealed class AttributeBattleController()
    : BreakBattleController(eOption.DUNGEON_ATTRIBUTE_BREAK_AMOUNT, eOption.DUNGEON_ATTRIBUTE_BREAK_TIMESCALE), IDamageRace
{
    const float CameraTilt = 15, CrystalX = 7;

    public Callbacks OnPhaseChanged { get; } = new();

    public double TotalDamage { get; private set; }

    public int CurPhase { get; private set; } = 1;

    protected override float VictoryDelay => 1;

    public override void Init()
    {
        StageData = new AttributeBattleData(this);
        SelectFirstWeapon();
        EndBreak();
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
        int phase = SpecCall.GetDungeonAttribute(TotalDamage).id;
        if (phase == CurPhase) return;

        CurPhase = phase;
        OnPhaseChanged.Raise();
    }

    async GameTask MoveStageIn(CancellationToken token)
    {
        PauseFight();
        await Wait.Seconds(1, token);
        Say("R_AutoSpeech_DUNGEON_ATTRIBUTE_ENTER_");
        StartFight();
        TryEnemySpawn();
    }

    void TryEnemySpawn()
    {
        Boss = (BossAttributeCristal?)UnitSpawner.SpawnBoss(Dungeon.CurWaveSpawn, true);
        Boss?.Object.WorldPosition = new Vector3(CrystalX, 0, 0);
    }
}
