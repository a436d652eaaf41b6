/*
 * Moves the portrait slider when the number of finished waves changes, and leaves running
 * animations alone on other refreshes.
 */
using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A bar on which the hero's portrait travels from wave to wave.</summary>
public abstract class WaveProgressInfoBar(eBattleMode mode) : DungeonInfoBar(mode)
{
    const float TravelSeconds = 1.6f;

    Slider sliderProgress = null!;
    SceneObject trHeroIcon = null!;
    List<SceneObject>? listGoSliderPoint = null;

    int wavesDone = -1;

    public override void UpdateProgressSlider()
    {
        // In wave 3 of 5 this gives 2, a share of 0.4; the end process raises it to 3, or 0.6.
        int done = Data.Wave - (Battle.IsInEndProcess ? 0 : 1);
        if (done == wavesDone) return;

        wavesDone = done;
        TweenProgress(sliderProgress, done / (float)Data.GetMaxWave(), TravelSeconds);
        Utils.TweenBounceObject(trHeroIcon, 1.25f);
        trHeroIcon.Get<Animator>()?.Play("Wobble");
        for (int i = 0; i < listGoSliderPoint?.Count; i++) listGoSliderPoint[i].SetActive(i < done);
    }
}
