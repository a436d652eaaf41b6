using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The dream's stage bar. Its panel is hidden while the boss bar is shown.</summary>
[InfoBar(eBattleMode.DREAM)]
public sealed class DreamInfoBar : WaveInfoBar
{
    SceneObject goStagePanel = null!;

    protected override eBattleMode Mode => eBattleMode.DREAM;

    protected override eStageClimbType ClimbType
    {
        get => DreamBattleController.StageClimbType;
        set => DreamBattleController.StageClimbType = value;
    }

    public override void UpdateProgressSlider()
    {
        goStagePanel.SetActive(InGameUI.DreamBossBar?.TrBar.IsActive != true);
        base.UpdateProgressSlider();
    }

    /// <summary>The dream has no stage selection to return from.</summary>
    public override void OnClickGoToBestStage() { }
}
