using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>Binds no bar: the dream's HUD shows all bosses of a wave on one.</summary>
public sealed class DreamBossUIModule : UnitUIModule
{
    public override void Init(UnitBase unit)
    {
        this.unit = unit;
        InitComplete = true;
    }
}
