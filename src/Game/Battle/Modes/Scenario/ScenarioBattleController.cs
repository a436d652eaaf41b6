using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>
/// The base of the stories: cut scenes that alternate with scripted fights. A subclass supplies the order of them as its <see cref="Flow"/>,
/// which sets the battle state itself and ends with <see cref="DungeonBattleController.Victory"/>.
/// </summary>
/// <remarks>Every wait of a flow takes <see cref="FlowToken"/>, so that leaving or losing cancels the flow.</remarks>
public abstract partial class ScenarioBattleController : DungeonBattleController
{
    /// <summary>The token name of the running step.</summary>
    public static readonly string CTS_SCENARIO = "scenario";

    protected const string Village = "BG_Story_1", Hollow = "BG_Story_2";
    protected const int FirstBattleStep = 7, LastStep = 12;

    const string FlowTokenName = "flow";

    readonly List<ActorBase> listSpawnedActor = [];

    static ScenarioBattleController() => StaticState.ResetBy(static () =>
    {
        IsPrologueSetting = IsPrologueArgerScene = IsPrologueBattleScene = IsSkipButtonOn = IsSkipOn = false;
        PrologueStep = 0;
    });

    /// <summary>The prologue's opening battles: the hero has a fixed loadout, takes no damage and kills with one hit.</summary>
    public static bool IsPrologueSetting { get; set; }

    /// <summary>The whole prologue, including the fight against Arger: all skills are used automatically.</summary>
    public static bool IsPrologueArgerScene { get; set; }

    /// <summary>A skip leaves the prologue at once, instead of ending the current cut scene.</summary>
    public static bool IsPrologueBattleScene { get; set; }

    public static bool IsSkipButtonOn { get; set; }

    /// <summary>The player has skipped; the prologue leaves out its remaining steps.</summary>
    public static bool IsSkipOn { get; set; }

    /// <summary>The prologue's progress for analytics, from 1 to 12.</summary>
    public static int PrologueStep { get; set; }

    public override bool IsStory => true;

    public override bool TiltsForGuardian => true;

    public TimelineController TimelineController { get; private set; } = null!;

    /// <summary>A scripted fight is running.</summary>
    public bool isPendingForBattle { get; protected set; }

    /// <summary>The name of the story's folder in content/timelines.</summary>
    protected abstract string StoryName { get; }

    protected StoryFile Story { get; private set; } = null!;
    protected CancellationToken FlowToken { get; private set; }

    public override void Init()
    {
        IsSkipButtonOn = IsSkipOn = false;
        FlowToken = NewToken(FlowTokenName);
        Load(new ScenarioBattleData());
        MakeScenario();
        Story = new StoryFile(StoryName);
        TimelineController = Story.BuildScenes(Object);
        TimelineController.Init();
        base.Init();

        HideHero();
        SetState(eBattleState.READY);
        _ = Flow();
    }

    public override void Clear()
    {
        StopStory();
        ClearSpawnedActors();
        base.Clear();
    }

    public override void Escape()
    {
        base.Escape();
        StopStory();
        this.CancelTask(CTS_PROGRESS);
    }

    public override GameTask Fail()
    {
        if (State != eBattleState.END) StopStory();
        return base.Fail();
    }

    /// <summary>A time limit ends nothing in a story.</summary>
    public override void TimerOut() { }

    public override void DespawnEnemy(UnitBase enemy)
    {
        base.DespawnEnemy(enemy);
        if (UnitSpawner.ListSpawnedUnit.Count == 0) OnFieldCleared();
    }

    public void SkipTimeline()
    {
        if (InGameManager.isChaingingBattleMode) return;
        this.CancelTask(CTS_SCENARIO);
        IsSkipOn = true;
        if (!IsPrologueBattleScene)
        {
            TimelineController.QuitTimeline();
            InGameUI.Dialogue?.Object.SetActive(false);
            return;
        }

        PassPrologue();
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        PopupManager.Hide(ePopupType.PROLOGUE_CUTSCENE);
        for (int step = FirstBattleStep; step <= LastStep; step++) LogManager.PROLOGUE_SKIP(step, true);
    }

    /// <summary>Records the prologue as over without clearing its stage.</summary>
    public static void PassPrologue()
    {
        var dungeon = PDManager.Data.Dungeon.GetDungeon(eDungeonType.SCENARIO);
        if (dungeon.CurStage != 0) return;
        dungeon.CurStage = 1;
        PowerSaveSystem.Init();
    }

    public void ChangeBG(string name) => SetBackground(name);

    [PublicAPI]
    public ActorBase SpawnActor(eScenarioActor type)
    {
        var actor = ActorTemplates.Make(type, type.ToEnumString(), Object);
        actor.Object.WorldPosition = Vector3.Zero;
        actor.Object.SetActive(true);
        listSpawnedActor.Add(actor);
        return actor;
    }

    public void ClearSpawnedActors() => ClearSpawnedActors([.. Enumerable.Reverse(listSpawnedActor)]);

    /// <param name="actors">Is emptied.</param>
    public void ClearSpawnedActors(List<ActorBase> actors)
    {
        foreach (var actor in actors)
        {
            listSpawnedActor.Remove(actor);
            if (actor != null) actor.Object.Destroy();
        }
        actors.Clear();
    }

    public void ActiveEventHero(float x, float y, float z)
    {
        hero.Object.SetActive(true);
        hero.trUnit.WorldPosition = new Vector3(x, y, z);
        hero.Anim!.SetFlip(false);
    }

    /// <param name="positions">Relative to the battle root; at least one for each unit of the current wave.</param>
    /// <param name="delay">Seconds between two units. With 0, all stand before the call returns.</param>
    public void SpawnEventEnemy(IReadOnlyList<Vector3> positions, float delay)
    {
        _ = UnitSpawner.SpawnEnemy(NewToken(CTS_SPAWN), StageData!.CurWaveSpawn, positions, delay);
    }

    /// <summary>Timeline signal: every Ken on the stage practises four strikes.</summary>
    public void RequestKenTrainAnim() => _ = KenTrainAnim();

    /// <summary>Timeline signal: Ken pops up to his full size.</summary>
    public void RequestKenScale()
    {
        if (ActorReference.GetActiveReference(eScenarioActor.KEN) is not [var ken, ..]) return;
        ken.Object.Scale = new Vector3(.6f);
        Tweens.Vector(ken.Object, ken.Object.Scale, Vector3.One, .15f, static (actor, scale) => actor.Scale = scale);
    }

    /// <summary>Runs inside <see cref="Init"/> up to its first wait, with the hero hidden and the state READY.</summary>
    protected abstract GameTask Flow();

    /// <summary>The last spawned unit is gone.</summary>
    protected virtual void OnFieldCleared() => isPendingForBattle = false;

    protected override GameTask PlayVictory(CancellationToken token) => GameTask.Done;

    /// <summary>Also moves the hero to the origin: the next fight starts there, and a boss positions itself relative to the hero.</summary>
    protected static void HideHero()
    {
        hero.Object.SetActive(false);
        hero.trUnit.WorldPosition = Vector3.Zero;
    }

    /// <param name="background">Null keeps the current one.</param>
    protected void SetScene(string? background)
    {
        FXManager.Flush(eFXLayerLevel.DEEP);
        UIFxManager.Flush(eFXLayerLevel.DEEP);
        if (background is not null) ChangeBG(background);
    }

    /// <summary>Ends when the action has run at full black. The fade runs on real time, so a fixed wait in game time cannot replace this.</summary>
    protected async GameTask FadeAndDo(Action action)
    {
        bool isBlack = false;
        LobbyUI.FadeInOutPanel.FadeOutIn(() =>
        {
            isBlack = true;
            if (!FlowToken.IsCancellationRequested) action();
        });
        await Wait.Until(() => isBlack, FlowToken);
    }

    protected WaitAwaitable WaitForCutScene() => Wait.Until(() => TimelineController.IsDone, FlowToken);

    protected void StartScriptedFight()
    {
        SetState(eBattleState.BATTLE);
        isPendingForBattle = true;
    }

    protected WaitAwaitable WaitForFight() => Wait.Until(() => !isPendingForBattle, FlowToken);

    protected static bool IsBossAlive() => UnitSpawner.ListAlivedEnemy.Exists(static unit => unit.UnitType == eUnitType.BOSS);

    /// <param name="controlsBattle">The boss plays its entrance, and its death ends the battle state.</param>
    protected Boss SpawnWaveBoss(bool controlsBattle)
    {
        this.CancelTask(CTS_SPAWN);
        return UnitSpawner.SpawnBoss([.. StageData!.CurWaveSpawn.Where(static row => row.IsBoss)], controlsBattle)
            ?? throw new InvalidOperationException($"Wave {StageData.Wave} of {StageData.SpecStage} needs exactly one boss row.");
    }

    async GameTask KenTrainAnim()
    {
        foreach (var reference in ActorReference.GetActiveReference(eScenarioActor.KEN))
        {
            var ken = reference.Get<ActorBase>()!;
            for (int strike = 0; strike < 4; strike++)
            {
                ken.PlayAnim(strike % 2 == 0 ? nameof(eAnimKey.Attack_1) : nameof(eAnimKey.Attack_2), false, 1);
                await ken.WaitAnim(.95f, FlowToken);
                if (FlowToken.IsCancellationRequested) return;
            }
            ken.PlayAnim(nameof(eAnimKey.Idle), true, 1);
        }
    }

    void StopStory()
    {
        this.CancelTask(FlowTokenName);
        this.CancelTask(CTS_SCENARIO);
        TimelineController.PauseTimeline();
    }
}
