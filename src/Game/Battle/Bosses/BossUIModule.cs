using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>Binds the boss to the HUD's shared boss bar.</summary>
public sealed class BossUIModule : UnitUIModule
{
    public override void Init(UnitBase unit)
    {
        this.unit = unit;
        hpBar = InGameUI.BossBar;
        if (!ScenarioBattleController.IsPrologueSetting) hpBar?.Init(unit);
        InitComplete = true;
    }

    public override void Clear()
    {
        base.Clear();
        InGameUI.BossBar?.MoveToClosePos(true);
    }
}
