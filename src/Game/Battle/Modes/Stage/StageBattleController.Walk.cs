/*
 * Stages the two long transitions of the main mode: SummonBoss brings in the escort and boss, and
 * GotoNextStage walks the hero onward, through BringPlace when the background changes and Arrive
 * at the end. Both cancel the spawn task and run under a CTS_PROGRESS token, so each wait can be
 * cancelled. They share _stageMoveGoalPosX, which BringPlace may move further ahead, and CurBG,
 * which is replaced only on arrival.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <content>The boss's arrival, and the walk from a stage to the next one.</content>
public sealed partial class StageBattleController
{
    const float EscortSpread = 4, LeastGather = 5.5f, TextTime = 20;

    /// <summary>
    /// Holds the state at READY through the whole entrance; BATTLE, the open wave and the running
    /// timer come only after the boss's sequence has ended.
    /// </summary>
    async GameTask SummonBoss()
    {
        this.CancelTask(CTS_SPAWN);
        var token = NewToken(CTS_PROGRESS);
        SetState(eBattleState.READY);
        Data.SetTimeoutData(eTimeCheckType.SCALED);
        // The time limit is set and at once paused, so the entrance costs the player none of it.
        Data.GetTimer()?.Pause();
        HealHero();
        hero.Module<HeroWeaponModule>()?.ResetCoolTimeAll();
        await BringEscort(token);

        SetHudActive(false);
        await Wait.Seconds(.5, token);
        var boss = UnitSpawner.SpawnBoss([.. Data.CurWaveSpawn.Where(static row => row.IsBoss)], true);
        await Wait.Seconds(.5, token);
        // With no boss spawned there is no sequence to wait for, and the fight opens straight
        // away.
        if (boss is not null) await Wait.Until(() => boss is not { BossSequencePending: true }, token);

        SetHudActive(true);
        SoundManager.ContinueBGM(nameof(BGM.bgm_boss));
        PopupManager.TryShowIslandAlarm("PopupIslandAlarm_BossAppear".Localize(NameOf(Data.SpecStage)), eIslandAlarmType.BOSS_APPEAR);
        SetState(eBattleState.BATTLE);
        isWaveOpen = true;
        Data.GetTimer()?.Resume();
    }

    /// <summary>
    /// The last wave of the stage before gathers about the place where the boss will stand. The first stage has none before it.
    /// </summary>
    async GameTask BringEscort(CancellationToken token)
    {
        if (SpecCall.GetStage(eStageType.NORMAL, Progress.CurStage - 1) is not { } before) return;
        var escort = await UnitSpawner.SpawnEnemy(token, SpecCall.GetSpawn(before.spawn_group_id, before.MaxWaveCount),
            eUnitSpawnPosType.RANDOM);
        // The spawn may finish after a cancellation; stop before moving units for a battle that
        // has gone on.
        token.ThrowIfCancellationRequested();
        // Min throws on an empty sequence, so a wave that spawned nobody must leave here.
        if (escort.Count == 0) return;
        // As far away as the nearest has come, but on the road ahead: the ring is wider than the road, and the menus hide its left.
        float nearest = escort.Min(static unit => MathF.Abs(unit.Position.X - hero.Position.X));
        // A nearest distance of 3 is raised to 5.5, while 8 is kept, so the escort never gathers
        // right on top of the hero before InField is applied.
        var gather = Ground.InField(hero.Position + new Vector3(MathF.Max(nearest, LeastGather), 0, 0));
        foreach (var unit in escort)
        {
            unit.Module<UnitUIModule>()?.HPBarOff();
            float x = Dice.Rules.Next(-EscortSpread, EscortSpread), z = Dice.Rules.Next(-EscortSpread, EscortSpread);
            // Each unit is put through InField again, because the spread of up to 4 on either axis
            // can carry it off the field.
            unit.Object.WorldPosition = Ground.InField(gather + new Vector3(x, 0, z));
        }
    }

    async GameTask GotoNextStage()
    {
        this.CancelTask(CTS_SPAWN);
        var token = NewToken(CTS_PROGRESS);
        SetState(eBattleState.END);
        Data.GetTimer()?.Pause();
        _stageMoveGoalPosX = hero.Position.X + STAGE_MOVE_X_DIST;
        // World positions grow with each walk; past the threshold the mode restarts behind a fade
        // instead of walking further.
        if (_stageMoveGoalPosX > STAGE_MOVE_X_MAX_THRES)
        {
            LobbyUI.FadeInOutPanel.FadeOutIn(Restart);
            return;
        }

        BGModel? next = null;
        try
        {
            // A new place is loaded only if the current one's name does not contain the wanted
            // name; otherwise next stays null and the hero walks on over the same ground.
            if (Data.GetBGResourceName() is { } name && CurBG?.Object.Name.Contains(name) != true) next = BringPlace(name);
            CurBG?.SetColliderActive(false);
            CurBG?.SetSortingOrderLow();
            CurBG?.SetSkyIn();
            // Comes after BringPlace, since the text is placed by the final goal.
            ShowStageName();

            hero.CurPlayingSkill?.Clear();
            hero.fsmModule!.ChangeState(eUnitState.STAGE_MOVE);
            // Stays off for the walk; Arrive turns it on again.
            hero.SetCollider(false);
            CameraManager.SetSmooth(eCameraSmooth.HARD);
            await Wait.Until(() => hero.Position.X > _stageMoveGoalPosX, token);
        }
        catch (Exception error)
        {
            // Until Arrive, the new place belongs to this method, so a cancelled or failed walk
            // must unload it and its gate.
            if (next is not null)
            {
                BGManager.UnLoadBG(next.Object.Name);
                BGManager.UnloadBGGate(BGTemplates.Gate);
            }
            if (error is OperationCanceledException) throw;
            // A hero who stood here for ever would be the greater harm.
            Log.Error("The way to the next stage", error);
            LobbyUI.FadeInOutPanel.FadeOutIn(Restart);
            return;
        }
        Arrive(next);
        await Wait.Seconds(.1, token);
        Begin();
    }

    /// <summary>The next region begins some way ahead.</summary>
    BGModel BringPlace(string name)
    {
        float x = CameraManager.EdgeOfView(new Vector3(hero.Position.X, 0, 0), 1);
        var place = BGManager.LoadBG(name);
        float wide = place.GetMaxTileXSize();
        // The goal is the new place's centre. With a width of 20 it lies 14 beyond x +
        // STAGE_MOVE_X_DIST, and the border, half a width nearer, lies 4 beyond it.
        _stageMoveGoalPosX = x + STAGE_MOVE_X_DIST + .7f * wide;
        place.Object.WorldPosition = new Vector3(_stageMoveGoalPosX, 0, 0);
        place.SetColliderActive(false);
        place.SetSideActive(false);
        place.SetSortingOrderHigh();
        place.SetSkyIn();
        float border = _stageMoveGoalPosX - wide / 2;
        place.SetSeen(border, float.PositiveInfinity);
        // The old place is shown up to Stretch.Blend past the border, so the two overlap there
        // instead of meeting at a bare edge.
        CurBG?.SetSeen(float.NegativeInfinity, border + Stretch.Blend);
        BGManager.LoadBGGate(BGTemplates.Gate, place);
        return place;
    }

    void ShowStageName()
    {
        var text = FXManager.PoolSpawnFx(ePoolFXType.FX_WorldStageText, TextTime, eFXLayerLevel.DEEP);
        // Midway along the walk: a hero at 100 with a goal of 140 meets the name at 120.
        text.WorldPosition = new Vector3((hero.Position.X + _stageMoveGoalPosX) / 2, 0, 0);
        text.GetOrAdd<WorldStageText>().Init(NameOf(Data.SpecStage));
    }

    /// <summary>
    /// Ends the walk by undoing what GotoNextStage and BringPlace changed for it; a null next means
    /// that the current place is kept.
    /// </summary>
    void Arrive(BGModel? next)
    {
        UpdateBGM();
        SetState(eBattleState.READY);
        ClearEnemy();
        FXManager.Flush(eFXLayerLevel.SHALLOW);
        UIFxManager.Flush(eFXLayerLevel.SHALLOW);
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
        HealHero();
        // The battle root follows the hero, so the next fight is set up around the point reached.
        InGameManager.SetBattleRootPos(hero.Position.X, 0, 0);
        if (next is not null)
        {
            UnLoadCurBG();
            BGManager.UnloadBGGate(BGTemplates.Gate);
            CurBG = next;
            // Lifts the clipping at the border that BringPlace set, now that the old place is
            // gone.
            next.SetSeen(float.NegativeInfinity, float.PositiveInfinity);
            next.InitCamFollow();
        }
        // Runs for a kept place too, because the walk also changed its collider, sorting and sky.
        if (CurBG is { } place)
        {
            place.SetSortingOrderOrigin();
            place.SetColliderActive(true);
            place.SetSideActive(true);
            place.SetSkyOrigin(true);
            place.StartTileMapRolling();
        }
        CameraManager.SetSmooth(eCameraSmooth.ORIGIN);
        hero.SetCollider(true);
    }

    static void SetHudActive(bool isActive)
    {
        InGameUI.SetControlPadActive(isActive);
        LobbyUI.SetTopInfoActive(isActive);
    }
}
