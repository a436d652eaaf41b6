namespace Thornvale.Game.Battle.Core;

/// <summary>A battle mode whose boss can be broken by skills of the right element.</summary>
public interface IBreakGauge
{
    void TryAddBreakPoint(int point);
}
