using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The battle's cut-ins: guardian skill, boss introduction, stage clear and the name of a new region. They may overlap.</summary>
public sealed class CutSceneController : Component
{
    public const string GUARDIAN_TWEEN_ID = "CutScene_Guardian", BOSS_TWEEN_ID = "CutScene_Boss";
    public const string STAGE_CLEAR_TWEEN_ID = "CutScene_StageClear";

    const string GuardianLines = "R_CutScene_dialogue", ArrivalTween = "CutScene_Arrival";
    const float Seconds = 2, ArrivalSeconds = 1.5f, SilenceAfter = .8f;

    // Set by the template.
    SceneObject guardianRoot = null!, bossRoot = null!, stageClearRoot = null!, arrivalRoot = null!;
    Label txtRegion = null!, txtGuardianDialogue = null!, txtBossStage = null!, txtBossName = null!, txtBossSubName = null!;
    FigureView heroFigure = null!, bossFigure = null!;

    CutIn Guardian => field ??= new(guardianRoot, GUARDIAN_TWEEN_ID);
    CutIn Boss => field ??= new(bossRoot, BOSS_TWEEN_ID);
    CutIn StageClear => field ??= new(stageClearRoot, STAGE_CLEAR_TWEEN_ID);
    CutIn Arrival => field ??= new(arrivalRoot, ArrivalTween, ArrivalSeconds);

    /// <summary>True while a cut-in lies across the middle of the view.</summary>
    public bool CoversFight => guardianRoot.IsActive || bossRoot.IsActive;

    public bool CoversGuide => stageClearRoot.IsActive;

    public void PlayGuardian()
    {
        txtGuardianDialogue.Text = SpecCall.GetRandomLocalize(GuardianLines);
        heroFigure.ShowHero();
        Guardian.Show();
        SoundManager.PlaySFX(SFX.vox_hero_shout);
        SoundManager.PlaySFX(SFX.sfx_skill_guardian_active);
    }

    public void PlayBoss(int stageId, string bossName, string bossSubName, eBossCutSceneType type)
    {
        var stage = SpecCall.GetStageById(stageId);
        txtBossStage.Text = stage is { stage_type: eStageType.DUNGEON_SCENARIO } ? "ScenarioDungeon_Stage_Title".Localize(stage.stage_order)
            : $"STAGE{Utils.GetStageText(stage)} BOSS";
        txtBossName.Text = bossName;
        txtBossSubName.Text = bossSubName;
        bossFigure.TryShowMonster(type.ToEnumString());
        Boss.Show();
        SoundManager.PlayBGM(BGM.bgm_boss_intro);
        SoundManager.PlaySFX(SFX.sfx_cutscene_boss);
    }

    public void PlayerStageClear()
    {
        StageClear.Show();
        SoundManager.PlayBGM(BGM.bgm_PlayerStageClear);
        Run.After(SilenceAfter, static () =>
        {
            SoundManager.StopEnemySFX();
            SoundManager.StopBGM(BGM.bgm_boss);
        });
    }

    /// <summary>Names the region that the hero has just entered.</summary>
    public void PlayArrival(string region)
    {
        txtRegion.Text = region;
        Arrival.Show();
    }

    /// <summary>Does not stop the music.</summary>
    public void Clear()
    {
        Arrival.Hide();
        Guardian.Hide();
        Boss.Hide();
        StageClear.Hide();
    }

    /// <summary>A panel that hides itself again.</summary>
    sealed class CutIn(SceneObject panel, string tween, float seconds = Seconds)
    {
        /// <summary>PERF: made once, because a guardian is called in the middle of a fight.</summary>
        readonly Action hide = () => panel.SetActive(false);

        public void Show()
        {
            Hide();
            panel.SetActive(true);
            Tweens.Call(seconds, hide).Id(tween).RealTime();
        }

        public void Hide()
        {
            Tweens.Kill(tween);
            panel.SetActive(false);
        }
    }
}
