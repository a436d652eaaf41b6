/*
 * Runs the two long sequences of the stage loop. SummonBoss keeps the battle in READY while the
 * subclass brings the boss, and then opens the wave. GotoNextStage walks the hero to
 * _stageMoveGoalPosX after a clear; if the next stage has another place, BringPlace loads it ahead
 * and moves that goal, and Arrive makes it CurBG before Begin spawns the wave.
 */
using Thornvale.Game.Analytics;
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
public abstract partial class StageLoopController
{
    const float TextTime = 20;

    async GameTask SummonBoss()
    {
        // This can't stop the method itself, which TryEnemySpawn awaits without passing its token.
        // A normal wave still spawning sees the cancellation and doesn't open.
        this.CancelTask(CTS_SPAWN);
        var token = NewToken(CTS_PROGRESS);
        SetState(eBattleState.READY);
        // The time limit is set but paused at once, so the entrance costs the player no time.
        Data.SetTimeoutData(eTimeCheckType.SCALED);
        Data.GetTimer()?.Pause();
        HealHero();
        hero.Module<HeroWeaponModule>()?.ResetCoolTimeAll();
        await BringBoss(token);

        SetHudActive(true);
        SoundManager.ContinueBGM(BossMusic.ToEnumString());
        PopupManager.TryShowIslandAlarm("PopupIslandAlarm_BossAppear".Localize(Utils.GetStageText(Data.SpecStage)), eIslandAlarmType.BOSS_APPEAR);
        SetState(eBattleState.BATTLE);
        OpenWave();
        Data.GetTimer()?.Resume();
    }

    async GameTask GotoNextStage()
    {
        this.CancelTask(CTS_SPAWN);
        var token = NewToken(CTS_PROGRESS);
        SetState(eBattleState.END);
        Data.GetTimer()?.Pause();
        _stageMoveGoalPosX = hero.Position.X + STAGE_MOVE_X_DIST;
        // From x 49970 the goal would be 50010, so the battle starts anew near the origin instead.
        // BringPlace may still push a goal past the limit; the next walk then restarts.
        if (_stageMoveGoalPosX > STAGE_MOVE_X_MAX_THRES)
        {
            LobbyUI.FadeInOutPanel.FadeOutIn(Restart);
            return;
        }

        BGModel? next = null;
        try
        {
            // Without a name, or if the current place's name contains it, next stays null and the
            // hero walks on in the same place. A missing CurBG counts as different.
            if (Data.GetBGResourceName() is { } name && CurBG?.Object.Name.Contains(name) != true) next = BringPlace(name);
            CurBG?.SetColliderActive(false);
            CurBG?.SetSortingOrderLow();
            CurBG?.SetSkyIn();
            ShowStageName();

            hero.CurPlayingSkill?.Clear();
            hero.fsmModule!.ChangeState(eUnitState.STAGE_MOVE);
            hero.SetCollider(false);
            CameraManager.SetSmooth(eCameraSmooth.HARD);
            if (next is not null)
            {
                await Wait.Until(() => hero.Position.X > next.Seen.From, token);
                OnBorderCrossed();
                // The old place has left the view only when the view's trailing edge has passed
                // the border too.
                await Wait.Until(() => CameraManager.EdgeOfView(hero.Position, -1) > next.Seen.From, token);
                Loop.Current.Rendering.Screen?.RenewMargins();
            }
            await Wait.Until(() => hero.Position.X > _stageMoveGoalPosX, token);
        }
        catch (Exception error)
        {
            // Until Arrive, next isn't CurBG, so a failed or cancelled walk must unload it here.
            if (next is not null)
            {
                BGManager.UnLoadBG(next.Object.Name);
                BGManager.UnloadBGGate(BGTemplates.Gate);
            }
            if (error is OperationCanceledException) throw;
            // Restart, or the hero would stand here for ever.
            Log.Error("The walk to the next stage failed", error);
            LogManager.CrashReportLog(error.Message);
            LobbyUI.FadeInOutPanel.FadeOutIn(Restart);
            return;
        }
        Arrive(next);
        await Wait.Seconds(.1, token);
        Begin();
    }

    /// <summary>The hero walks into the next stage's place, which is another than the last one's.</summary>
    protected virtual void OnBorderCrossed() { }

    /// <summary>Loads the next place ahead of the hero, out of view, and moves the goal into it.</summary>
    BGModel BringPlace(string name)
    {
        // With the view's edge at 115 and a width of 60, the goal is 115 + 40 + 42 = 197, the
        // middle of the new place, and its border is 197 - 30 = 167, well out of view.
        float x = CameraManager.EdgeOfView(new Vector3(hero.Position.X, 0, 0), 1);
        var place = BGManager.LoadBG(name);
        float wide = place.GetMaxTileXSize();
        _stageMoveGoalPosX = x + STAGE_MOVE_X_DIST + .7f * wide;
        place.Object.WorldPosition = new Vector3(_stageMoveGoalPosX, 0, 0);
        place.SetColliderActive(false);
        place.SetSideActive(false);
        place.SetSortingOrderHigh();
        place.SetSkyIn();
        float border = _stageMoveGoalPosX - wide / 2;
        place.SetSeen(border, float.PositiveInfinity);
        CurBG?.SetSeen(float.NegativeInfinity, border + Stretch.Blend);
        BGManager.LoadBGGate(BGTemplates.Gate, place);
        return place;
    }

    void ShowStageName()
    {
        var text = FXManager.PoolSpawnFx(ePoolFXType.FX_WorldStageText, TextTime, eFXLayerLevel.DEEP);
        // Halfway along the walk, so BringPlace must have moved the goal before.
        text.WorldPosition = new Vector3((hero.Position.X + _stageMoveGoalPosX) / 2, 0, 0);
        text.GetOrAdd<WorldStageText>().Init(Utils.GetStageText(Data.SpecStage));
    }

    void Arrive(BGModel? next)
    {
        UpdateBGM();
        SetState(eBattleState.READY);
        ClearEnemy();
        FXManager.Flush(eFXLayerLevel.SHALLOW);
        UIFxManager.Flush(eFXLayerLevel.SHALLOW);
        hero.fsmModule!.ChangeState(eUnitState.IDLE);
        HealHero();
        InGameManager.SetBattleRootPos(hero.Position.X, 0, 0);
        if (next is not null)
        {
            // Must precede the assignment, or the new place would be unloaded instead of the old
            // one.
            UnLoadCurBG();
            BGManager.UnloadBGGate(BGTemplates.Gate);
            CurBG = next;
            next.SetSeen(float.NegativeInfinity, float.PositiveInfinity);
            next.InitCamFollow();
        }
        // Also needed when the place stayed the same, because the walk switched off its collider
        // and lowered its sorting order.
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

    protected static void SetHudActive(bool isActive)
    {
        InGameUI.SetControlPadActive(isActive);
        LobbyUI.SetTopInfoActive(isActive);
    }
}
