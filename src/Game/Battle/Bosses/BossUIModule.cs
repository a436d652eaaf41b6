/*
 * Points the inherited hpBar at the HUD's one boss bar on Init and closes that bar on Clear.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>Binds the boss to the HUD's shared boss bar.</summary>
public sealed class BossUIModule : UnitUIModule
{
    public override void Init(UnitBase unit)
    {
        this.unit = unit;
        hpBar = InGameUI.BossBar;
        // Only a battle whose ShowsHealth is false leaves the bar unbound; no battle at all still
        // binds it.
        if (InGameManager.Battle is not { ShowsHealth: false }) hpBar?.Init(unit);
        InitComplete = true;
    }

    public override void Clear()
    {
        base.Clear();
        InGameUI.BossBar?.MoveToClosePos(true);
    }
}
