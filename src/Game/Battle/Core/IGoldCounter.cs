namespace Thornvale.Game.Battle.Core;

/// <summary>The display that the gold dungeon's coins fly to.</summary>
public interface IGoldCounter
{
    /// <summary>Called when a coin icon arrives.</summary>
    void PlayGoldFx();
}
