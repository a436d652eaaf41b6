using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The main mode: the endless line of normal stages, whose bosses arrive amid an escort.</summary>
[BattleMode(eBattleMode.STAGE)]
public sealed class StageBattleController : StageLoopController
{
    public static readonly int STAGE_STEP_MAX = 5;

    const float EscortSpread = 4;

    static StageBattleController() => StaticState.ResetBy(static () => StageClimbType = eStageClimbType.UP);

    /// <inheritdoc cref="ClimbType"/>
    public static eStageClimbType StageClimbType { get; set; }

    protected override eStageClimbType ClimbType
    {
        get => StageClimbType;
        set => StageClimbType = value;
    }

    public override bool HasBossBar => true;
    public override bool HasGuardian => true;
    public override bool TiltsForGuardian => true;

    protected override int LastStageOrder => SpecCall.GetMaxStage(eStageType.NORMAL).stage_order;

    public override void Init()
    {
        Load(new BattleStageData());
        if (Progress.IsStageSelectState) StageClimbType = eStageClimbType.LOOP;
        base.Init();

        TutorialManager.CheckTutorial();
        HeroEffectSystem.UpdateEquippedGuardian();
        ProductUnlockSystem.CheckKey(eProductUnlockKey.CARD_STONE_SORRY_1, false);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.CARD_STONE_SORRY_2, false);
    }

    public override Rect? IconGoalOf(SpecItem item) => item.main_type switch
    {
        eItemMainType.WEAPON or eItemMainType.ARMOR => LobbyUI.TabButton(eTabMenuType.HERO_INFO),
        eItemMainType.POINT => (ePointType)item.id switch
        {
            ePointType.PLAYER_EXP => null,
            >= ePointType.MASTERY_POINT_RAPIER and <= ePointType.MASTERY_POINT_SHAN => LobbyUI.TabButton(eTabMenuType.GROWTH),
            _ => LobbyUI.TabButton(eTabMenuType.HERO_INFO),
        },
        eItemMainType.CURRENCY => GoalOf((eCurrencyType)item.id),
        _ => null,
    };

    protected override async GameTask BringBoss(CancellationToken token)
    {
        await BringEscort(token);
        SetHudActive(false);
        await Wait.Seconds(.5, token);
        var boss = UnitSpawner.SpawnBoss(BossRows, true);
        await Wait.Seconds(.5, token);
        if (boss is not null) await Wait.Until(() => !boss.BossSequencePending, token);
    }

    protected override void OnBorderCrossed()
    {
        var stage = StageData!.SpecStage!;
        if (SpecCall.GetStage(eStageType.NORMAL, stage.stage_order - 1) is { } last && last.Region != stage.Region)
            InGameUI.CutScene?.PlayArrival($"MapName_BG_{stage.Region}".Localize());
    }

    protected override void OnRestartAfterFailure(bool wasBossWave)
    {
        if (Progress.IsStageSelectState) return;
        _ = TutorialManager.ReserveTutorial(wasBossWave ? eTutorialType.FIRST_BOSS_DEATH : eTutorialType.FIRST_NORMAL_DEATH, false);
    }

    protected override void GiveExperience(Vector3 from)
    {
        int stage = StageData?.SpecStage?.exp ?? 0;
        long exp = 2 * (long)((1 + HeroEffectSystem.ValueRate(eHeroEffect.EXP_GAIN_RATE_UP)) * stage);
        PDManager.Data.Level.AddExp(exp);
        PDManager.Data.Pass.AddHuntPoint(1);
        PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.EXP, exp);
        DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, (int)ePointType.PLAYER_EXP, 1, from, trailType: eDroppedTrailType.GOLD,
            isBounce: false);
    }

    static Rect? GoalOf(eCurrencyType currency)
    {
        switch (currency)
        {
            case eCurrencyType.GEM: return LobbyUI.CurrencyIcon(1);
            case eCurrencyType.GOLD: return LobbyUI.CurrencyIcon(0);
            case eCurrencyType.FOX_ORB_STONE: return LobbyUI.TabButton(eTabMenuType.GROWTH);
            case eCurrencyType.COSTUME_SUMMON_TICKET: return LobbyUI.TabButton(eTabMenuType.SUMMON);
            case >= eCurrencyType.DUNGEON_TICKET_GOLD and <= eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING:
                return LobbyUI.TabButton(eTabMenuType.DUNGEON);
            case >= eCurrencyType.ATTRIBUTE_STONE_FIRE and <= eCurrencyType.ATTRIBUTE_STONE_LIGHTNING:
                return LobbyUI.TabButton(eTabMenuType.HERO_INFO);
            case eCurrencyType.MEDITATION_TRAIN_STONE or eCurrencyType.SKILL_SCROLL_ALL
                or >= eCurrencyType.MEDITATION_MINIGAME_POINT and <= eCurrencyType.MEDITATION_BOMB
                or >= eCurrencyType.ELIXIR_PHOENIX and <= eCurrencyType.ELIXIR_KIRIN
                or >= eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX and <= eCurrencyType.GUARDIAN_FRAGMENT_KIRIN:
                return ObjectReference.GetReference(eObjectRefType.MAIN_UI_SKY_ISLAND, out var island) && island!.Object.Rect is { } place
                    ? place : LobbyUI.TabButton(eTabMenuType.GROWTH);
            default: return null;
        }
    }

    /// <summary>Spawns the previous stage's last wave and gathers it around its unit nearest to the hero. Stage 1 has no escort.</summary>
    static async GameTask BringEscort(CancellationToken token)
    {
        if (SpecCall.GetStage(eStageType.NORMAL, Progress.CurStage - 1) is not { } previous) return;
        var rows = SpecCall.GetSpawn(previous.spawn_group_id, previous.MaxWaveCount);
        var escort = await UnitSpawner.SpawnEnemy(token, rows, eUnitSpawnPosType.RANDOM);
        token.ThrowIfCancellationRequested();
        var gather = (escort.MinBy(static unit => Vector3.DistanceSquared(unit.Position, hero.Position)) ?? hero).Position;
        foreach (var unit in escort)
        {
            unit.Module<UnitUIModule>()?.HPBarOff();
            float x = Dice.Rules.Next(-EscortSpread, EscortSpread), z = Dice.Rules.Next(-EscortSpread, EscortSpread);
            unit.Object.WorldPosition = gather + new Vector3(x, 0, z);
        }
    }
}
