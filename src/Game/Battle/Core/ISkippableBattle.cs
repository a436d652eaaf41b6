namespace Thornvale.Game.Battle.Core;

/// <summary>A battle with cut scenes that the player may skip.</summary>
public interface ISkippableBattle
{
    bool IsSkipButtonOn { get; }

    void SkipTimeline();
}
