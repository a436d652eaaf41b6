using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Quests;

namespace Thornvale.Game.Ui.Passes;

/// <summary>One mission of the season. Its reward count is experience for the pass.</summary>
public sealed class SlotSeasonPassQuest : CellTaggedQuest
{
    public override async GameTask TryGetNormalReward()
    {
        if (CanGetNormalReward) await SeasonPassSystem.ClaimMission(Data);
    }
}
