/*
 * Tracks progress through waves for the gem, monster card and necklace dungeons.
 * WaveProgressInfoBar compares the finished waves with the last count on each refresh and animates
 * only on a change. WaveDungeonInfoBar runs that first, then shows or hides the kill gauge, so its
 * modes need wave data and a wave controller.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A bar on which the hero's portrait travels from wave to wave.</summary>
public abstract class WaveProgressInfoBar(eBattleMode mode) : DungeonInfoBar(mode)
{
    const float TravelSeconds = 1.6f;

    Slider sliderProgress = null!;
    SceneObject trHeroIcon = null!;
    List<SceneObject>? listGoSliderPoint = null;

    /// <summary>
    /// Starts below the 0 that wave 1 gives, so the first refresh draws the bar.
    /// </summary>
    int wavesDone = -1;

    public override void UpdateProgressSlider()
    {
        // The current wave counts as finished only in the end process: wave 3 gives 2 during the
        // fight and 3 afterwards.
        int done = Data.Wave - (Battle.IsInEndProcess ? 0 : 1);
        if (done == wavesDone) return;

        wavesDone = done;
        TweenProgress(sliderProgress, done / (float)Data.GetMaxWave(), TravelSeconds);
        Utils.TweenBounceObject(trHeroIcon, 1.25f);
        trHeroIcon.Get<Animator>()?.Play("Wobble");
        // Lights the first points up to the count, so 2 finished waves light indexes 0 and 1.
        // Without a list the comparison with null is false and the loop does not run.
        for (int i = 0; i < listGoSliderPoint?.Count; i++) listGoSliderPoint[i].SetActive(i < done);
    }
}

[InfoBar(eBattleMode.GEM)]
public sealed class GemDungeonInfoBar() : WaveProgressInfoBar(eBattleMode.GEM)
{
    protected override string Title => "GemDungeon_Stage_Title".Localize(Level);
}

/// <summary>Adds the kills of the current wave, which make room for the boss bar in boss waves.</summary>
public abstract class WaveDungeonInfoBar(eBattleMode mode) : WaveProgressInfoBar(mode)
{
    KillGauge goEnemySlider = null!;

    public override void UpdateProgressSlider()
    {
        base.UpdateProgressSlider();
        var wave = (WaveDungeonData)Data;
        if (((WaveDungeonController)Battle).IsBossMode) goEnemySlider.Hide();
        else goEnemySlider.Show(wave.TotalEnemyKillCount, wave.TotalEnemyCount);
    }
}

[InfoBar(eBattleMode.MONSTER_CARD)]
public sealed class MonsterCardDungeonInfoBar() : WaveDungeonInfoBar(eBattleMode.MONSTER_CARD)
{
    protected override string Title => "MonsterCardDungeon_Stage_Title".Localize(Level);
}

[InfoBar(eBattleMode.NECKLACE)]
public sealed class NecklaceDungeonInfoBar() : WaveDungeonInfoBar(eBattleMode.NECKLACE)
{
    protected override string Title => "NecklaceDungeon_Stage_Title".Localize(Level);

    /// <summary>
    /// Keeps the shared end-process rule and adds IsDowning to it.
    /// </summary>
    protected override bool ShowsExit => base.ShowsExit && !((NecklaceBattleController)Battle).IsDowning;
}
