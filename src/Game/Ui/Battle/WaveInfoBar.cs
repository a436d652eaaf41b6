/*
 * Shows the progress of the stage battle and offers ways out of a looping stage. Init takes the
 * battle's data and subscribes to its kill count, which drives the enemy gauge; Disabled
 * unsubscribes and ends the tweens. LateUpdate refreshes the rest through UpdateProgressSlider,
 * which calls ShowStage when the stage object changes. The click handlers set the climb type to UP
 * and then ask the battle, or the game manager, to move on.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>
/// The main stage's information bar: the stage's position in its group of five, the remaining enemies, and the buttons
/// that leave the stage loop.
/// </summary>
[InfoBar(eBattleMode.STAGE)]
public class WaveInfoBar : Component, IInfoBar
{
    const string ProgressTween = "ProgressBar_", EnemyTween = "EnemyBar_", ActivateState = "Activate", WobbleState = "Wobble";
    const float StepTime = 1.6f, EnemyTime = .4f, Bounce = 1.25f;

    BattleDataBase? data;
    /// <summary>
    /// Compared by reference to detect a new stage; null means that none has been shown yet.
    /// </summary>
    SpecStage? shownStage;
    bool hasBossWave, _isRetryButtonAnimed;

    // Set by the template.
    SceneObject btnGoToBestStage = null!, goBossIcon = null!, goNextIcon = null!, goHandleHeroIcon = null!, goHandleRetryIcon = null!;
    SceneObject trEnemyProgressRoot = null!;
    Animator btnBossSummon = null!, btnNextStage = null!;
    Slider sliderProgress = null!;
    Image sliderEnemyProgress = null!;
    Label txtPlace = null!, txtCurStage = null!, txtCurBoss = null!, txtEnemyAmount = null!;
    List<SceneObject> listStepDone = null!;

    /// <summary>
    /// The bar hides itself in LateUpdate once the current battle mode differs from this, so a
    /// subclass for another mode must override it.
    /// </summary>
    protected virtual eBattleMode Mode => eBattleMode.STAGE;

    protected virtual eStageClimbType ClimbType
    {
        get => StageBattleController.StageClimbType;
        set => StageBattleController.StageClimbType = value;
    }

    static PlayerStage Progress => PDManager.Data.Stage;
    /// <summary>
    /// Null when the running battle is of another type; Init then leaves data null, and the updates
    /// return early.
    /// </summary>
    static StageLoopController? Battle => InGameManager.Battle as StageLoopController;

    TweenId Progressing => new(ProgressTween, Id);
    TweenId Emptying => new(EnemyTween, Id);

    public void Init()
    {
        // Must precede InitEnemySlider, which subscribes to this object.
        data = Battle?.StageData;
        InitEnemySlider();
        UpdateProgressSlider();
    }

    public void InitEnemySlider()
    {
        data?.OnKillCountChanged.Add(UpdateEnemySlider);
        UpdateEnemySlider();
    }

    public virtual void UpdateProgressSlider()
    {
        if (data?.SpecStage is not { } stage) return;
        if (!ReferenceEquals(stage, shownStage)) ShowStage(stage);

        bool isLooping = ClimbType == eStageClimbType.LOOP, isBossWave = BattleDataBase.HasBoss(data.CurWaveSpawn);
        txtCurBoss.Object.SetActive(isBossWave && InGameUI.IsFighting);
        txtCurStage.Object.SetActive(!txtCurBoss.Object.IsActiveSelf);
        goHandleHeroIcon.SetActive(!isLooping);
        goHandleRetryIcon.SetActive(isLooping);

        bool isChosen = Progress.IsStageSelectState;
        btnGoToBestStage.SetActive(isChosen);
        // For a stage the player has chosen, the gauge's visibility stays as it was.
        if (!isChosen) trEnemyProgressRoot.SetActive(!isLooping && !isBossWave);
        bool mayLeave = !isChosen && isLooping && InGameUI.IsFighting && InGameManager.Hero is { Death: false };
        // The two offers exclude each other through hasBossWave: a looping stage with a boss wave
        // offers the summon until that wave runs, one without offers the next stage.
        Offer(btnBossSummon, mayLeave && hasBossWave && !isBossWave);
        Offer(btnNextStage, mayLeave && !hasBossWave);
    }

    public void UpdateEnemySlider()
    {
        if (data is null) return;
        // With 20 enemies and 15 kills, 5 are left and the gauge moves to .25. A total of zero
        // gives a full, visible gauge and avoids the division.
        int total = data.GetTotalEnemyCount(), left = total - data.GetTotalEnemyKillCount();
        Tweens.Number(sliderEnemyProgress, sliderEnemyProgress.Share, total > 0 ? (float)left / total : 1, EnemyTime,
            static (gauge, share) => gauge.Share = share).Replaces(Emptying).RealTime();
        // Enemies are counted when they are killed and stay visible while they fall, so the gauge fades out instead of showing 0 beside them.
        var look = trEnemyProgressRoot.GetOrAdd<Group>();
        // Joins the gauge's tween by Id; Replaces would end that tween.
        Tweens.Number(look, look.Alpha, total > 0 && left == 0 ? 0 : 1, EnemyTime, static (look, alpha) => look.Alpha = alpha).Id(Emptying).RealTime();
        txtEnemyAmount.Write(left);
        Utils.TweenBounceObject(txtEnemyAmount.Object, Bounce);
    }

    public void OnClickSelectStage()
    {
        // The popup lists main stages, which must not be written to the dream's stage record.
        if (PDManager.Theme == eGameTheme.NORMAL) PopupManager.Show(ePopupType.STAGE_SELECT);
    }

    public virtual void OnClickGoToBestStage()
    {
        // The record is written before the mode change, so that the battle it sets up finds the
        // best stage as the current one.
        Progress.IsStageSelectState = false;
        ClimbType = eStageClimbType.UP;
        Progress.CurStage = Progress.BestStage;
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
    }

    public void OnClickSummonBoss()
    {
        // Leaving LOOP also withdraws the button at the next refresh, since UpdateProgressSlider
        // offers it only while looping.
        ClimbType = eStageClimbType.UP;
        Battle?.ForceGoBossWave();
    }

    public void OnClickNextStage()
    {
        ClimbType = eStageClimbType.UP;
        Battle?.ForceGoNextStage();
    }

    protected override void LateUpdate()
    {
        if (InGameManager.BattleMode == Mode) UpdateProgressSlider();
        else Object.SetActive(false);
    }

    protected override void Disabled()
    {
        data?.OnKillCountChanged.Remove(UpdateEnemySlider);
        Tweens.Kill(Progressing);
        Tweens.Kill(Emptying);
    }

    /// <summary>PERF: all table lookups happen here, once per stage.</summary>
    void ShowStage(SpecStage stage)
    {
        int step = Progress.GetStageStep();
        // Read before shownStage is overwritten; a new bar fills from 0, a later stage from the
        // slider's present value.
        bool isNewBar = shownStage is null;
        shownStage = stage;
        // Covers the whole stage, unlike isBossWave, which looks at the current wave.
        hasBossWave = BattleDataBase.HasBoss(data!.AllWaveSpawn);
        bool endsInBoss = SpecCall.GetStageStepBundle(stage.stage_type, stage.stage_order)
            .Any(static row => row.stage_sub_type == eStageSubType.BOSS);
        goBossIcon.SetActive(endsInBoss);
        goNextIcon.SetActive(!endsInBoss);
        txtPlace.TextLocalize($"MapName_{stage.bg_resource}");
        txtCurStage.Text = Utils.GetStageText(stage);

        // Steps count from 1, so the first gives 0 and the last 1; in a group of five, step 3
        // gives .5.
        float share = (step - 1f) / (StageBattleController.STAGE_STEP_MAX - 1);
        Tweens.Number(this, isNewBar ? 0 : sliderProgress.Value, share, StepTime, SetProgress).Ease(Ease.OutCubic).Replaces(Progressing).RealTime();
        Utils.TweenBounceObject(trEnemyProgressRoot, Bounce);
        trEnemyProgressRoot.Get<Animator>()!.Play(WobbleState);
    }

    /// <summary>The activation animation plays only once per attempt.</summary>
    void Offer(Animator button, bool isOffered)
    {
        button.Object.SetActive(isOffered);
        // Both buttons share the flag, so after one has played its animation the other appears
        // without it.
        if (!isOffered || _isRetryButtonAnimed) return;
        _isRetryButtonAnimed = true;
        button.Play(ActivateState);
    }

    static void SetProgress(WaveInfoBar bar, float share)
    {
        bar.sliderProgress.Value = share;
        // With five marks, a share of .5 gives 2.5 and lights the marks 0, 1 and 2; a share of 0
        // lights none.
        for (int i = 0; i < bar.listStepDone.Count; i++) bar.listStepDone[i].SetActive(share * bar.listStepDone.Count > i);
    }
}
