/*
 * Builds the orb, martial arts, skill, trial tower and scenario bars on DungeonInfoBar, whose
 * refresh calls UpdateProgressSlider at Init and then every frame. Orb and martial arts supply
 * only a title. The skill bar draws time and health, the tower bar shows kills outside boss mode,
 * and the scenario bar switches its controls by battle state.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.ORB)]
public sealed class OrbDungeonInfoBar() : DungeonInfoBar(eBattleMode.ORB)
{
    protected override string Title => "OrbDungeon_Stage_Title".Localize(Level);
}

[InfoBar(eBattleMode.MARTIALARTS)]
public sealed class MartialArtsDungeonInfoBar() : DungeonInfoBar(eBattleMode.MARTIALARTS)
{
    protected override string Title => "MartialArtsDungeon_Stage_Level".Localize("MartialArtsDungeon_Stage_Title".Localize(), Level);
}

/// <summary>The time left to survive, and the hero's health.</summary>
[InfoBar(eBattleMode.SKILL)]
public sealed class SkillDungeonInfoBar() : DungeonInfoBar(eBattleMode.SKILL)
{
    const float HpSpeed = 5;

    Image sliderProgress = null!, sliderHeroHp = null!;
    Label txtHeroHp = null!;

    protected override string Title => "SkillDungeon_Stage_Title".Localize(Level);
    /// <summary>
    /// Overrides the shared rule, which would hide the button during the end process.
    /// </summary>
    protected override bool ShowsExit => true;

    public override void UpdateProgressSlider()
    {
        var hero = InGameManager.Hero!.StatModule.Parameter;
        sliderProgress.Share = 1 - Data.GetTimer()!.Progress;
        // The gauge eases while the label below shows the exact health at once. A frame of 0.02
        // seconds closes 0.02 * 5 = 0.1 of the remaining gap.
        Approach(sliderHeroHp, hero.Hp / hero.MaxHp, HpSpeed);
        txtHeroHp.WriteAlphabet(hero.Hp, hero.MaxHp);
    }
}

[InfoBar(eBattleMode.TRIAL_TOWER)]
public sealed class TrialTowerInfoBar() : DungeonInfoBar(eBattleMode.TRIAL_TOWER)
{
    KillGauge goGaugeRoot = null!;

    protected override string Title => $"{"TrialTower_Title".Localize()} - {"TrialTower_Floor".Localize(Level)}";

    protected override eDungeonType? PauseDescription => eDungeonType.TRIAL_TOWER;

    public override void UpdateProgressSlider()
    {
        // Checked on every refresh; KillGauge ignores repeated calls, so its animations play only
        // when the mode changes.
        if (TrialTowerBattleController.IsBossMode) goGaugeRoot.Hide();
        else goGaugeRoot.Show(Data.GetTotalEnemyKillCount(), Data.GetTotalEnemyCount());
    }
}

/// <summary>The story battles' buttons. The prologue, stage order 0, cannot be left.</summary>
[InfoBar(eBattleMode.SCENARIO)]
public sealed class ScenarioDungeonInfoBar() : DungeonInfoBar(eBattleMode.SCENARIO)
{
    SceneObject goUIBattle = null!, goUINotBattle = null!, goButtonSkip = null!, goButtonExit = null!;

    protected override string Title => "ScenarioDungeon_Stage_Title".Localize(Level);

    public override void UpdateProgressSlider()
    {
        // Treats the end process as fighting, so the non-battle controls stay hidden while the
        // battle closes.
        bool isFighting = Battle.State == eBattleState.BATTLE || Battle.IsInEndProcess;
        goUIBattle.SetActive(isFighting && Level != 0);
        goUINotBattle.SetActive(!isFighting);
        goButtonSkip.SetActive(ScenarioBattleController.IsSkipButtonOn);
        // Stage order 0 hides this button whatever the battle state.
        goButtonExit.SetActive(Level != 0);
    }

    public void OnClickPause() => OnClickExit();

    public void OnClickSkip() => ((ScenarioBattleController)Battle).SkipTimeline();
}
