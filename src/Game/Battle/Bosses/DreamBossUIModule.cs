using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>For bosses of the dream, who have a bar together.</summary>
public sealed class DreamBossUIModule : UnitUIModule
{
    public override void Init(UnitBase unit)
    {
        this.unit = unit;
        InitComplete = true;
    }
}
