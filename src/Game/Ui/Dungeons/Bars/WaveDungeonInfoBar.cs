using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;

namespace Thornvale.Game.Ui.Dungeons;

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
