/*
 * Adds group boss fights and a hostile guardian to the stage loop. BringBoss spawns the bosses,
 * sets them around the hero, plays their entrance and then calls the guardian; OnKillEnemy ends
 * the wave and sends the guardian away. The guardian field links these steps, and Init and Clear
 * empty it so that no guardian is carried from one battle to the next.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The dream's stage loop, played on the dream's records. Its bosses come in groups and a guardian fights for them.</summary>
[BattleMode(eBattleMode.DREAM)]
public sealed class DreamBattleController : StageLoopController
{
    const float SummonHeight = 4, SummonSeconds = .4f;

    /// <summary>Offsets from the hero, by the number of bosses.</summary>
    static readonly Vector3[][] Formations =
    [
        [Vector3.Zero],
        [new(0, 0, 5), new(0, 0, -5)],
        [new(-5, 0, -5), new(5, 0, -5), new(0, 0, 5)],
        [new(-3.5f, 0, 5), new(-5.5f, 0, -5), new(3.5f, 0, 5), new(5.5f, 0, -5)],
    ];

    BossDreamGuardianBase? _bossGuardianBase;

    /// <summary>
    /// The climb type is static and outlives a single controller, so a reset to UP is registered
    /// for it.
    /// </summary>
    static DreamBattleController() => StaticState.ResetBy(static () => StageClimbType = eStageClimbType.UP);

    /// <inheritdoc cref="ClimbType"/>
    public static eStageClimbType StageClimbType { get; set; }

    /// <summary>The size of the current boss wave. It is set before the bosses spawn.</summary>
    public int BossCount { get; private set; }

    /// <summary>
    /// The loop reads and writes its climb type through the static property, so a change made from
    /// outside the controller reaches the loop as well.
    /// </summary>
    protected override eStageClimbType ClimbType
    {
        get => StageClimbType;
        set => StageClimbType = value;
    }

    /// <summary>
    /// The cast holds because Init loads a BattleDreamData; the property can't be read before that.
    /// </summary>
    protected override int LastStageOrder => ((BattleDreamData)StageData!).GetDreamMaxStageByDay().stage_order;
    protected override BGM BossMusic => BGM.bgm_boss_dream;

    /// <summary>
    /// The theme decides thumbnail, guardian and cut scene together. A theme without its own row
    /// gets the phoenix.
    /// </summary>
    static (eBossThumbnailType Thumbnail, ePoolFXType Guardian, eBossCutSceneType CutScene) Looks => DreamSystem.GetTheme() switch
    {
        eDreamTheme.ICE => (eBossThumbnailType.DREAM_ICE_DRAGON, ePoolFXType.BossDreamGuardianIceDragon, eBossCutSceneType.DREAM_ICE_DRAGON),
        eDreamTheme.LIGHTENING => (eBossThumbnailType.DREAM_KIRIN, ePoolFXType.BossDreamGuardianKirin, eBossCutSceneType.DREAM_KIRIN),
        _ => (eBossThumbnailType.DREAM_PHOENIX, ePoolFXType.BossDreamGuardianPhoenix, eBossCutSceneType.DREAM_PHOENIX),
    };

    public override void Init()
    {
        ClearGuardian();
        Load(new BattleDreamData());
        base.Init();
        CameraManager.ScreenCircleActive(true);
    }

    public override void Clear()
    {
        base.Clear();
        ClearGuardian();
    }

    /// <summary>
    /// A kill ends the wave only when no enemy is alive, no spawn is under way and the wave is
    /// open. Otherwise a gap between two spawns would count as a win.
    /// </summary>
    public override void OnKillEnemy()
    {
        if (UnitSpawner.ListAlivedEnemy.Count > 0 || UnitSpawner.IsProgressing || !IsWaveOpen) return;
        SetState(eBattleState.END);
        StageData!.GetTimer()?.Stop();
        _ = _bossGuardianBase?.Disappear();
        // The reference is dropped while Disappear is still running, so a later ClearGuardian
        // doesn't touch this guardian.
        _bossGuardianBase = null;
    }

    public override void DespawnEnemy(UnitBase enemy)
    {
        // The type is read before the base call, so the check below doesn't depend on what
        // despawning leaves in the unit.
        bool isBoss = enemy.UnitType == eUnitType.BOSS;
        base.DespawnEnemy(enemy);
        if (isBoss && UnitSpawner.ListSpawnedUnit.Count == 0) InGameUI.DreamBossBar?.MoveToClosePos(true);
    }

    /// <summary>
    /// The group's size picks the row: two bosses use Formations[1] and stand 5 units to either
    /// side of the hero in depth. There are rows for one to four bosses; a fifth would run past the
    /// table.
    /// </summary>
    public void SetBossPosition(IReadOnlyList<UnitBase> bosses)
    {
        for (int i = 0; i < bosses.Count; i++) bosses[i].Object.WorldPosition = hero.Position + Formations[bosses.Count - 1][i];
    }

    protected override void OnWalkedIn() => AutoSpeechSystem.CreateDialogue(
        SpecCall.GetRandomLocalize("R_Dream_Start_Dialogue_"), 3, eSpeechBubbleOrderLevel.TWO, true, eSpeechBubbleType.NORMAL);

    protected override async GameTask BringBoss(CancellationToken token)
    {
        SetHudActive(false);
        await Wait.Seconds(.5, token);

        // The count sums the rows' amounts, so rows of 2 and 1 give 3, and is ready before the
        // bosses spawn.
        BossCount = BossRows.Sum(static row => row.monster_count);
        var bosses = UnitSpawner.SpawnBossMultiple(BossRows, true).Cast<BossDream>().ToList();
        SetBossPosition(bosses);
        string key = bosses[0].SpecMonster!.name_key!;
        InGameUI.CutScene?.PlayBoss(StageData!.SpecStage!.id, ("BossName_" + key).Localize(), ("BossSubName_" + key).Localize(), Looks.CutScene);
        await bosses[0].BossStop();
        // BossStop takes no token, so a cancellation during it has to be noticed here, before the
        // entrance goes on.
        token.ThrowIfCancellationRequested();

        InGameUI.DreamBossBar?.SetThumbnail(Looks.Thumbnail);
        foreach (var boss in bosses) boss.ShowSequence();
        // The sequences start together, and the last boss's one decides when the summoning begins.
        await Wait.Until(() => !bosses[^1].BossSequencePending, token);

        // The effect appears above the average of the bosses' positions. With two bosses in
        // formation their offsets cancel out, which puts it over the hero's spot.
        var centre = bosses.Aggregate(Vector3.Zero, static (sum, boss) => sum + boss.Position) / bosses.Count;
        SkillFx.Show(ePoolFXType.FX_Dream_Phoenix_Summon, centre + new Vector3(0, SummonHeight, 0), -1);
        await Wait.Seconds(SummonSeconds, token);

        // If lingering damage has killed the bosses already, nothing would dismiss the guardian.
        if (UnitSpawner.ListAlivedEnemy.Count > 0)
        {
            _bossGuardianBase = FXManager.PoolSpawnFx(Looks.Guardian).Get<BossDreamGuardianBase>()!;
            _ = _bossGuardianBase.Appear();
        }
        InGameUI.DreamBossBar?.Init(bosses);
    }

    void ClearGuardian()
    {
        _bossGuardianBase?.Clear();
        _bossGuardianBase = null;
    }
}
