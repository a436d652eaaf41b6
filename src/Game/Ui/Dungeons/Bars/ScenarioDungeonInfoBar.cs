/*
 * Switches the scenario controls on every refresh from the battle state and the stage order, and
 * passes clicks on to the shared exit handling or the timeline.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The story battles' buttons. The prologue, stage order 0, cannot be left.</summary>
[InfoBar(eBattleMode.SCENARIO)]
public sealed class ScenarioDungeonInfoBar() : DungeonInfoBar(eBattleMode.SCENARIO)
{
    SceneObject goUIBattle = null!, goUINotBattle = null!, goButtonSkip = null!, goButtonExit = null!;

    protected override string Title => "ScenarioDungeon_Stage_Title".Localize(Level);

    public override void UpdateProgressSlider()
    {
        // The end process counts as fighting, so the non-battle controls do not return while the
        // battle closes. In a prologue fight both groups are hidden.
        bool isFighting = Battle.State == eBattleState.BATTLE || Battle.IsInEndProcess;
        goUIBattle.SetActive(isFighting && Level != 0);
        goUINotBattle.SetActive(!isFighting);
        goButtonSkip.SetActive(ScenarioBattleController.IsSkipButtonOn);
        goButtonExit.SetActive(Level != 0);
    }

    public void OnClickPause() => OnClickExit();

    public void OnClickSkip() => ((ScenarioBattleController)Battle).SkipTimeline();
}
