/*
 * Shows the floor in the title and the kills in a gauge, which gives way in boss mode.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.TRIAL_TOWER)]
public sealed class TrialTowerInfoBar() : DungeonInfoBar(eBattleMode.TRIAL_TOWER)
{
    KillGauge goGaugeRoot = null!;

    protected override string Title => $"{"TrialTower_Title".Localize()} - {"TrialTower_Floor".Localize(Level)}";

    protected override eDungeonType? PauseDescription => eDungeonType.TRIAL_TOWER;

    public override void UpdateProgressSlider()
    {
        // Safe to repeat every frame, because KillGauge plays an animation only when it opens or
        // closes.
        if (TrialTowerBattleController.IsBossMode) goGaugeRoot.Hide();
        else goGaugeRoot.Show(Data.GetTotalEnemyKillCount(), Data.GetTotalEnemyCount());
    }
}
